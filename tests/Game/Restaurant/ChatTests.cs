/*
 * Plays the quiz, the story dialogue and the treat that a guest's chat window offers, and checks
 * coins, energy and what survives a restart. The tests drive the windows through their click
 * handlers and let time pass with Frame.Run or Until, because a window or dish is looked for only
 * after the game has run on. ComeHome stands between the steps where stored progress has to carry
 * over. Values needed for a later comparison are read before the click that closes their window or
 * removes their bubble.
 */
namespace Tests;

public sealed class ChatTests : RestaurantWorld
{
    /// <summary>
    /// The character id, which the dialogue and order calls take. Seat and PaidDishOf take the NPC
    /// id Otto (203) instead, so the two must not be swapped.
    /// </summary>
    const int OttosBody = 3;

    static NPCStoryModel Chats => Models.npcStoryModel;
    static NPCStoryViewLogic Hub => Find<NPCStoryViewLogic>();

    /// <summary>
    /// Reuses a hub that is already open, so a second call within one session goes on with the same
    /// chat. After ComeHome it may have to open a new one.
    /// </summary>
    static NPCStoryAnswerViewLogic Ask()
    {
        if (Hub is null)
            Chats.ShowNPCStoryView(false);
        Frame.Run(1);
        Hub.OnClickAnswer();
        return Find<NPCStoryAnswerViewLogic>();
    }

    [Fact]
    public void A_question_waits_for_its_answer_and_only_a_right_one_pays()
    {
        string question = Ask().answerStr.Value;
        Assert.EndsWith("?", question);
        ComeHome();
        int coins = Count(EItemID.Coin);
        var quiz = Ask();
        Assert.Equal(question, quiz.answerStr.Value);
        // The formula turns 1, 2, 3 into 2, 3, 1, so this click is wrong whatever the question is.
        // The click on 1 that follows may hit the right number, yet must pay nothing because the
        // question is already used up: coins stay as they were and two questions are left.
        quiz.OnClickAnswer(Chats.GetRandomAnswerVO().RightAnswer % 3 + 1);
        quiz.OnClickAnswer(1);
        Assert.Equal((coins, 2), (Count(EItemID.Coin), Chats.GetCanAnswerNum()));

        // The game ends between the right answer and its confirmation.
        Chats.SaveAnswerID(1);
        // The right answer is given but not confirmed before ComeHome. The 10 coins must arrive
        // all the same, and the number of questions left falls from 2 to 1.
        Ask().OnClickAnswer(Chats.GetRandomAnswerVO().RightAnswer);
        ComeHome();
        Assert.Equal((coins + 10, 1), (Count(EItemID.Coin), Chats.GetCanAnswerNum()));
        // One question was left, so reaching 3 shows that a new day fills the number up.
        WallClock.Skip(TimeSpan.FromDays(1));
        Assert.Equal(3, Chats.GetCanAnswerNum());
    }

    [Fact]
    public void A_regular_tells_one_stage_each_time_the_game_is_started()
    {
        int coins = Count(EItemID.Coin);
        Chats.ShowNPCStoryView(false);
        Hub.OnClickDialogue();
        var talk = Find<NPCStoryDialogueViewLogic>();
        for (int line = 0; line < 3; line++)
            talk.OnClickNext(1);
        Assert.Equal((coins + 20, false), (Count(EItemID.Coin), Hub.btnDialogue.ActiveSelf));
        ComeHome();
        // Stage 1 was told before the restart, so stage 2 is on offer now. Once the last save is
        // made nothing is left to tell, and the lookup gives null rather than an empty list.
        Assert.Equal(2, Chats.GetNPCStoryDialogueVO(OttosBody)[0].StoryStage);
        Chats.SaveNPCStoryDialog(OttosBody, 1, 3);
        Assert.Null(Chats.GetNPCStoryDialogueVO(OttosBody));
    }

    [Fact]
    public void A_tapped_guest_is_treated_to_the_very_dish_that_was_paid_for()
    {
        Models.townTaskModel.SetTaskDay(6, 1);
        var otto = Seat(Otto);
        Frame.Run(2);
        // Down and up follow without a tick between them, which makes this a short tap and not a
        // hold.
        otto.OnTouchDown();
        otto.OnTouchUp();
        Frame.Run(1);
        // Taken before paying, since the hub is gone by the end of the test.
        var dish = Hub.Data.cookbookVOList[0];
        Models.itemDataModel.ChangeItemNum(NPCStoryEatViewLogic.Energy, 10);
        int energy = Count((EItemID)NPCStoryEatViewLogic.Energy), coins = Count(EItemID.Coin);
        Hub.OnClickEat();
        // Clicked twice on purpose: the energy may fall by one OrderCost only.
        Find<NPCStoryEatViewLogic>().OnClickCookie(0);
        Find<NPCStoryEatViewLogic>().OnClickCookie(0);
        Assert.Equal(energy - dish.OrderCost, Count((EItemID)NPCStoryEatViewLogic.Energy));
        Assert.True(Count(EItemID.Coin) > coins);
        Until(static () => Dishes.Count > 0);
        Assert.Equal(dish.CharacterID, Dishes[0].ChaData.id);
        Assert.Null(Hub);
    }

    [Fact]
    public void A_regular_shows_a_wish_and_takes_one_treat_which_is_owed_until_it_is_served()
    {
        Models.townTaskModel.SetTaskDay(6, 1);
        var otto = Seat(Otto);
        Until(() => otto.StateType == NpcStateType.WaitFood && otto.Character.GetEmojiBubble() is not null);
        // The click on the bubble removes it, so the wish is noted first and then compared with
        // the dish on offer.
        string wish = otto.ResidentIconName;
        otto.Character.GetEmojiBubble().GetComponent<BubbleEmojiItemLogic>().OnEmojiClick();
        Frame.Run(1);
        var dish = Hub.Data.cookbookVOList[0];
        Assert.Equal((dish.PicName, null), (wish, otto.Character.GetEmojiBubble()));
        Hub.CloseView(false);

        Npcs.SpecialGuestOrder(OttosBody, dish.ID);
        // With a dish already owed, the bubble changes to the one for an answer instead of wishing
        // for another treat.
        Assert.Equal(NpcBubbleType.Bubble_Answer, GuestChat.WishOf(otto));

        // Orders, guests and the model are set up anew, so the debt has to be known without the
        // guest who sat there before. It is cleared when the dish is served, as the last assertion
        // shows.
        Board.Init();
        Npcs.InitNpc();
        Models.npcModel.InitModel();
        otto = Seat(Otto);
        Assert.Equal(dish.ID, Models.npcModel.PaidDishOf(Otto));
        Until(otto, NpcStateType.Eat);
        Assert.Equal((dish.CharacterID, null), (Dishes[0].ChaData.id, Models.npcModel.PaidDishOf(Otto)));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Too_little_energy_leads_to_the_energy_shop_and_back(bool byWayOfTheStore)
    {
        Models.townTaskModel.SetTaskDay(8, 0);
        ProsperityLevelManager.Instance.ChangeProsperityPBData(new() { userProsperityLevel = 1 });
        // ChangeItemNum adds its argument, so the negative of the present count leaves exactly
        // zero.
        Models.itemDataModel.ChangeItemNum(NPCStoryEatViewLogic.Energy, -Count((EItemID)NPCStoryEatViewLogic.Energy));
        Chats.ShowNPCStoryView(true);
        Frame.Run(1);
        Find<NPCStoryEatViewLogic>().OnClickCookie(0);
        Frame.Run(1);
        Assert.Null(Hub);
        if (byWayOfTheStore)
        {
            Find<EnergyViewLogic>().OnClickBuy();
            Frame.Run(1);
            Assert.NotNull(Find<ShopViewLogic>());
        }
        // With or without the detour through the store, one Escape has to lead back to the treat
        // window.
        Input.PressKey(Key.Escape);
        Frame.Run(1.5);
        Assert.NotNull(Find<NPCStoryEatViewLogic>());
        Assert.Null(Find<SceneEventViewLogic>());
    }

    [Fact]
    public void Every_guest_has_a_greeting()
        => Assert.All(StoryDataManager.Instance.NpcMap.list.Where(static npc => npc.IsGuest),
            static guest => Assert.DoesNotContain("**", Chats.GetNpcRandomGreetStr(guest.CharacterID)));
}
