namespace QTK;

/// <summary>A step of a script.</summary>
public interface ICommand
{
    CommandState State { get; }
    /// <summary>Takes what stands behind the colon.</summary>
    void Init(object data);
    /// <summary>Once a frame while it runs, from the frame after its start.</summary>
    void Upate();
    void Execute();
    void Finish();
    /// <summary>Does what it would have done, without taking time over it.</summary>
    void QuickExecute();
    void OnDestroy();
    /// <summary>Hears when the command has finished; at once if it has already.</summary>
    void RegisteListener(Action<ICommand> listener);
    void UnRegisteListener(Action<ICommand> listener);
    /// <summary>Finishes what comes before the next command of a class.</summary>
    /// <returns>Whether there is one.</returns>
    bool SkipToCmd<T>();
    void Destroy();
}
