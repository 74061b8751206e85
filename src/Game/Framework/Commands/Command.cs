namespace QTK;

/// <summary>What every command does unless it says otherwise. A class that derives from it can be named in scripts.</summary>
public class Command : ICommand
{
    readonly List<Action<ICommand>> mListener = [];
    CommandState mState;
    bool isDestroy;

    public virtual CommandState State
    {
        get => mState;
        protected set
        {
            mState = value;
            if (value != CommandState.Finish)
                return;
            for (int i = 0; i < mListener.Count; i++)
                mListener[i](this);
        }
    }

    /// <summary>There is nothing left to do for it, nor for what would run together with it.</summary>
    public virtual bool IsNeedless => false;

    public virtual void RegisteListener(Action<ICommand> listener)
    {
        if (listener is null)
            return;
        if (State == CommandState.Finish)
            listener(this);
        else
            mListener.Add(listener);
    }

    public virtual void UnRegisteListener(Action<ICommand> listener) => mListener.Remove(listener);

    public virtual void Destroy()
    {
        if (isDestroy)
            return;
        isDestroy = true;
        OnDestroy();
    }

    public virtual void Init(object data) { }
    public virtual void Upate() { }
    public virtual void Execute() => State = CommandState.Execute;
    public virtual void Finish() => State = CommandState.Finish;
    public virtual void QuickExecute() => State = CommandState.Execute;
    public virtual void OnDestroy() { }
    public virtual bool SkipToCmd<T>() => this is T;
}
