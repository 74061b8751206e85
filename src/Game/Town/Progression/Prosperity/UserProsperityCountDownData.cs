using QTK;

public sealed class UserProsperityCountDownData : BaseVO
{
    /// <summary>The second at which the wait for the next energy began; 0 while energy is full.</summary>
    public long countDownTime;
}
