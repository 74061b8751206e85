using QTK;

/// <summary>A piece of the board that goes back to <see cref="ResCacheManager"/> and comes again.</summary>
public class ResBase : Component
{
    public ResLoader resLoader;

    public virtual void initView() { }
    public virtual void Recovery() => ResCacheManager.Instance.RecoveryRes(this);
    public virtual void Despose() => resLoader?.Dispose();
}
