namespace QTK;

/// <summary>Something that takes some frames.</summary>
public interface IAction
{
    bool Disposed { get; }
    /// <returns>Whether it has finished.</returns>
    bool Execute(float delta);
    void Reset();
    void Finish();
    bool Finished { get; }
}
