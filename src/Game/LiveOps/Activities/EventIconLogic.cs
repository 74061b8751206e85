/// <summary>An event's icon on the main screen. It counts down, says "Done" on the closing day, and goes when the run is over.</summary>
public abstract class EventIconLogic : OfferIconLogic
{
    protected abstract ActivityBaseDataModel Model { get; }

    protected override long? SecondsLeft => Model.CheckOpen() ? Model.GetCountDown(ActivityStatus.DEFAULE_PARAM) : null;
    protected override string TextOf(long seconds) => Model.GetCountDownShow();
}
