/*
 * Opens offers on top of the challenge map and checks that the map steps aside while a look is
 * shown in the town and returns afterwards. The constructor brings up the map, and each test then
 * tries on or buys something. All of them end in AssertTheMapLeadsHome, which finds the map
 * restored and leaves through it. The frames run in between cover the changes of scene, so the
 * next view may only be looked up after them.
 */
using QTK;

namespace Tests;

/// <summary>Offers whose looks are shown in the town, opened from the challenge's map, which covers it.</summary>
public sealed class ChallengeOfferTests : StoreWorld
{
    static ChallengeMapLogic Map => Find<ChallengeLevelNewViewLogic>();

    public ChallengeOfferTests()
    {
        BeAlone();
        ChallengeSamples.Open(2, 0);
        Models.challengeLevelModel.OpenChallengeView(true);
        Frame.Run(4);
        Assert.NotNull(Map);
    }

    /// <summary>
    /// The list counts from 0, so item 1 is the middle one of the three cards.
    /// </summary>
    static MonthCardViewItemLogic OpenMiddleCard()
    {
        MonthCardViewLogic.Open();
        Frame.Run(1);
        return Find<MonthCardViewLogic>().scrollView.GetItem(1).GetComponent<MonthCardViewItemLogic>();
    }

    static void AssertTheMapLeadsHome()
    {
        // A leftover touch mask or view count would leave the map visible but dead to presses.
        Assert.Equal((false, 0), (ViewManager.Instance.GetTouchMaskVisible(), ViewManager.Instance.openViewIdx));
        Assert.Single(ViewManager.viewLogicList.OfType<ChallengeMapLogic>());
        Assert.Contains(TopUIInfoType.CHALLENGETICKE, Bar.m_Current_TopSub);
        MainPopManager.Instance.CanPop = true;
        Map.OnHomeClick();
        Frame.Run(4);
        BeAlone();
        // The store's tests keep pop-ups away, and nobody else does.
        MainPopManager.Instance.CanPop = true;
        AssertHomeIsFree();
    }

    [Fact]
    public void A_cards_look_is_tried_on_and_the_way_back_leads_to_the_cards()
    {
        OpenMiddleCard().OnClickPreviewBtn(true);
        Frame.Run(4);
        Assert.Null(Map);
        Find<CosplayChoseViewLogic>().OnBackPressed();
        Frame.Run(6);
        // The preview was opened from the cards, so they come back first and must be closed to
        // reach the map.
        Find<MonthCardViewLogic>().OnClickCloseBtn();
        Frame.Run(1);
        AssertTheMapLeadsHome();
    }

    [Fact]
    public void A_bought_cards_look_is_revealed_and_the_map_comes_back()
    {
        OpenMiddleCard().OnClickBuyBtn();
        PhoneSheets.Confirm();
        Collect();
        // The map has to vanish for the reveal. Without this wait, a map that never left would
        // pass as one that came back.
        WaitFor(static () => Map is null);
        Frame.Run(10);
        // Once the costume is owned, the card has no new one to offer.
        Assert.Null(MonthCardModel.NewCostumeOf(Product(MiddleCard)));
        AssertTheMapLeadsHome();
    }

    [Fact]
    public void The_furniture_is_tried_on_and_then_bought()
    {
        new OfferOptions().ShowFurnitureGift();
        Frame.Run(1);
        Find<FurnitureGiftViewLogic>().OnClickLookBtn();
        Frame.Run(4);
        Assert.Null(Map);
        Find<BackBtnViewLogic>().OnBackPressed();
        Frame.Run(6);
        // Coming back from the preview must bring the same dialog again, ready to sell.
        Find<FurnitureGiftViewLogic>().OnClickBuyBtn();
        PhoneSheets.Confirm();
        Collect();
        Frame.Run(12);
        Assert.False(Models.furnitureModel.JudgeFurnitureSysIsOpen());
        AssertTheMapLeadsHome();
    }
}
