/// <summary>The dice board's icon on the main screen.</summary>
public sealed class RichmanIconUIViewLogic : OfferIconLogic
{
    public GameObject RedImg;

    protected override long? SecondsLeft => Player.richmanModel.CheckOpen() ? 0 : null;

    public override void init() => OnUpdateTime(0, null);

    public override void OnUpdateTime(int tag, object data)
    {
        base.OnUpdateTime(tag, data);
        TextTime.Value = Player.richmanModel.GetCountDownShow();
        RedImg.SetActive(Player.richmanModel.CheckRedPointState());
    }

    protected override void Open() => Show<RichmanViewLogic>(new RichmanViewData { state = RichmanViewData.FromIcon });
}
