public sealed class UICloudFlipEffectViewData
{
    /// <summary>What is to be done behind the clouds. It calls what it gets when it is done.</summary>
    public Action<Action> mCallBack;
    /// <summary>The clouds begin to part.</summary>
    public Action mCallBackFinish;
}
