/*
 * Puts the player's models into a state worth a picture, for the recipe book, the prosperity
 * screens and a node of the top bar. A method marked with ViewSample names its view, prepares what
 * that view reads, and returns its data object, or null when there is none to hand over. The
 * changes go into the shared Player models and manager singletons, so they outlast the call.
 */
using QTK;

/// <summary>What the recipe book and prosperity show when they are looked at alone.</summary>
public static class ProgressionSamples
{
    const int Pancakes = 4, Pizza = 6, PartyCake = 19, Tomato = 5001, Cheese = 5013;

    static CookBookModel Book => Player.cookBookModel;

    [ViewSample("CookBookView")]
    public static object HalfFull()
    {
        // Three kinds of entry come out of this: 8 ends as NEW_LEARN, Pizza (6) keeps whatever
        // status AddCookBook gave it, and the others end as OWN_LEARN.
        foreach (int id in (int[])[2, 3, Pancakes, 5, Pizza, 8, 18])
        {
            Book.AddCookBook(id, false);
            if (id != Pizza)
                Book.ChangeCookBookStatus(id, id == 8 ? CookBookStatus.NEW_LEARN : CookBookStatus.OWN_LEARN, false);
        }
        return null;
    }

    [ViewSample("CookBookDetailsView")]
    public static object Waiting()
    {
        Book.AddCookBook(Pizza, false);
        CookBookManager.Instance.AddFoodItem(Tomato, 1, false);
        CookBookManager.Instance.AddFoodItem(Cheese, 1, false);
        return new CookBookDetailsViewData { cookBookVO = Book.GetCookBookVOById(Pizza) };
    }

    [ViewSample("CookBookCompleteView", Seconds = 4.5)]
    public static object Cooked() => new CookBookCompleteViewData { cookBookVO = Book.GetCookBookVOById(Pancakes) };

    [ViewSample("CookBookBuyConfirmView")]
    public static object Offer() => new CookBookBuyConfirmViewData { cookBookVO = Book.GetCookBookVOById(PartyCake), costNum = 44 };

    [ViewSample("ProsperityLevelInfoView")]
    public static object Ladder()
    {
        var prosperity = ProsperityLevelManager.Instance;
        prosperity.ChangeProsperityPBData(new() { userProsperityLevel = 3 });
        Player.itemDataModel.Give((int)EItemID.ProsperousNums, 110);
        // The order matters: level and items must be in place when the reward states are worked
        // out, and the one state set by hand comes last, so that the general update can't
        // overwrite it.
        prosperity.UpdateItemRewardGetStatus();
        prosperity.SetProsItemRewardGetStatus(2, 1);
        return new ProsperityLevelInfoViewData { openStatus = OpenStatus.Opened };
    }

    [ViewSample("ProsperityUnlockView")]
    public static object Credit() => new ProsperityUnlockViewData { num = 198 };

    [ViewSample("ProsperityPreView")]
    public static object Glance()
    {
        ProsperityLevelManager.Instance.ChangeProsperityPBData(new() { userProsperityLevel = 7 });
        return new ProsperityPreViewData { isOpen = true };
    }

    /// <summary>It borrows the top bar's button.</summary>
    [ViewSample("BoomingNode_baioti", Seconds = 3)]
    public static object Unlocking()
    {
        ViewManager.Instance.ShowView<TopUIViewLogic>(null, ViewManager.ViewLayer.POP, false);
        return null;
    }
}
