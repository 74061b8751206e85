/// <summary>The dice board's icon on the main screen.</summary>
public sealed class RichmanIconUIViewLogic : EventIconLogic
{
    public GameObject RedImg;

    protected override ActivityBaseDataModel Model => Player.richmanModel;

    /// <summary>
    /// Draws the icon without waiting for the first timer event.
    /// </summary>
    public override void init() => OnUpdateTime(0, null);

    public override void OnUpdateTime(int tag, object data)
    {
        base.OnUpdateTime(tag, data);
        // Asked at each update, since the dot must go when the run ends.
        RedImg.SetActive(Player.richmanModel.CheckRedPointState());
    }

    /// <summary>
    /// FromIcon makes the board report an opening by hand.
    /// </summary>
    protected override void Open() => Show<RichmanViewLogic>(new RichmanViewData { state = RichmanViewData.FromIcon });
}
