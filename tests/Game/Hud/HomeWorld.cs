/*
 * This base restarts the game without its first story and lets it stand at home for a second
 * before each test. Its helpers send events, read items from text and open views without animation
 * unless told otherwise. A test that has closed its views ends with AssertHomeIsFree, which
 * notices any cover left behind.
 */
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
    /// <summary>
    /// Items are parted by a bar and their id from their number by a semicolon: "1001;10|1002;1" is
    /// ten of 1001 and one of 1002.
    /// </summary>
    protected static List<ItemVO> Items(string text) => RewardText.Items(text, '|', ';');

    protected static T Open<T>(object data = null, bool animate = false) where T : BaseViewLogic
        => ViewManager.Instance.ShowView<T>(data, ViewManager.ViewLayer.POP, animate).GetComponent<T>();

    /// <summary>Touches, pop-ups, the top bar and home's buttons are all back.</summary>
    protected static void AssertHomeIsFree()
    {
        // The short run lets views that were just closed give back what they held.
        Frame.Run(0.1);
        Assert.Equal((false, true, 0), (ViewManager.Instance.GetTouchMaskVisible(), MainPopManager.Instance.CanPop, ViewManager.Instance.openViewIdx));
        Assert.True(MainScreen.m_SubVisible);
        Assert.Equal(TopUIViewLogic.AllSubList, Bar.m_Current_TopSub);
    }

    /// <summary>Sends away whatever pops up.</summary>
    protected static void BeAlone()
    {
        Frame.Run(2);
        // Closing one pop-up may let the next one in, so it goes in rounds of half a second.
        // Twelve rounds are the limit, and the caller is not told if something is still open then.
        for (int i = 0; i < 12 && ViewManager.Instance.openViewIdx > 0; i++)
        {
            MainPopManager.Instance.ExitUpdatePopList();
            foreach (var view in ViewManager.Instance.canvas.GameObject.GetComponentsInChildren<BaseViewLogic>().Where(view => view is IBaseViewCounter))
                view.CloseView(false);
            Frame.Run(0.5);
        }
    }
}
