using QTK;

namespace Tests;

/// <summary>The game of a player who stands at home.</summary>
public abstract class HomeWorld : GameWorld
{
    protected static MainUIViewLogic MainScreen => Find<MainUIViewLogic>();
    protected static TopUIViewLogic Bar => Find<TopUIViewLogic>();

    protected HomeWorld()
    {
        Models.userDataModel.SetIsPlayFirstStory(false);
        Restart();
        Frame.Run(1);
    }

    protected static void Send(UserEventType what, object data = null) => EventManager.Instance.DispatchEvent(what, data);
    protected static List<ItemVO> Items(string text) => RewardText.Items(text, '|', ';');

    protected static T Open<T>(object data = null, bool animate = false) where T : BaseViewLogic
        => ViewManager.Instance.ShowView<T>(data, ViewManager.ViewLayer.POP, animate).GetComponent<T>();

    /// <summary>Touches, pop-ups, the top bar and home's buttons are all back.</summary>
    protected static void AssertHomeIsFree()
    {
        Frame.Run(0.1);
        Assert.Equal((false, true, 0), (ViewManager.Instance.GetTouchMaskVisible(), MainPopManager.Instance.CanPop, ViewManager.Instance.openViewIdx));
        Assert.True(MainScreen.m_SubVisible);
        Assert.Equal(TopUIViewLogic.AllSubList, Bar.m_Current_TopSub);
    }
}
