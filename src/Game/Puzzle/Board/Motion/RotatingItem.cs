/// <summary>Turns an object around another one at an even speed.</summary>
public sealed class RotatingItem : Component
{
    /// <summary>Degrees a second.</summary>
    public float mSpeed = 100;

    bool mEnable;
    bool mIsClock;
    float mAngle;
    float turned;
    GameObject mTarget;
    Action<RotatingItem> mCallback;

    /// <param name="onOver">Puts the object exactly into place: it goes a little too far.</param>
    public void RotateAroundTarget(GameObject target, float angle, bool isClock, Action<RotatingItem> onOver)
        => (mEnable, turned, mTarget, mAngle, mIsClock, mCallback) = (true, 0, target, angle, isClock, onOver);

    protected override void OnFrame()
    {
        if (!mEnable)
            return;
        if (turned > mAngle || !mTarget.Exists())
        {
            mEnable = false;
            mCallback?.Invoke(this);
            return;
        }
        float step = mSpeed * Clock.Delta;
        turned += step;
        Transform.RotateAround(mTarget.Transform.Position, Vector3.UnitZ, mIsClock ? -step : step);
    }
}
