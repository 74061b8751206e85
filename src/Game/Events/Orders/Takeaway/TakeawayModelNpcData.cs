/// <summary>A customer of the pizza service.</summary>
public sealed class TakeawayModelNpcData
{
    public const int Waiting = 0, Delivering = 1, Served = 2;

    public int positionId;
    /// <summary>The customer's type.</summary>
    public int id;
    public int state;
    /// <summary>While waiting, the seconds that the delivery will take; then the second at which it arrives.</summary>
    public long endTime;
    /// <summary>1 for the customer whom the guide points at.</summary>
    public int guideState;

    /// <summary>After the clock was put back, no more than the way takes.</summary>
    internal long SecondsLeft
    {
        get
        {
            if (state != Delivering)
                return 0;
            long now = QTK.TimeManager.Instance.GetTimeStamp(true);
            endTime = Math.Min(endTime, now + Player.takeawayModel.TypeOf(this).needTime);
            return Math.Max(0, endTime - now);
        }
    }

    internal bool IsDue => state == Delivering && SecondsLeft == 0;
}
