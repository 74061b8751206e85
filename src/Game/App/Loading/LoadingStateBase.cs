using QTK;

/// <summary>One stage of loading. It takes as many frames as it needs and ends itself with <see cref="ExitState"/>.</summary>
public abstract class LoadingStateBase
{
    /// <summary>The loading view's own handle.</summary>
    public ResLoader ResLoader;
    public LoadingViewLogic LoadingLogic;

    public virtual void OnEnter() { }

    /// <summary>Once a frame.</summary>
    public virtual void Update() { }

    public virtual void OnExit() { }

    /// <summary>Its share of the bar.</summary>
    public virtual float PartTotalPro() => 1;

    public void ExitState()
    {
        OnExit();
        LoadingLogic.ExitState();
    }

    /// <summary>Tells whoever counts how far loading has got.</summary>
    protected static void SendStep(string step) => LoadingViewLogic.SendStep(step);
}
