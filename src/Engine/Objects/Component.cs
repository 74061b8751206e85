using System.Collections;

namespace Engine;

/// <summary>
/// A piece of behaviour on a <see cref="GameObject"/>. The hooks, in the order in which they come:
/// <list type="bullet">
/// <item><see cref="OnCreate"/> once, at the object's first activation, inside the call that activates it.</item>
/// <item><see cref="OnEnable"/> / <see cref="OnDisable"/> at every change of "enabled and active", inside the call that causes it.</item>
/// <item><see cref="OnStart"/> once, before the first frame hook and before the object is first drawn.</item>
/// <item><see cref="OnFrame"/> every tick, from the tick after the one that enabled it; <see cref="OnLateFrame"/> after all motion.</item>
/// <item><see cref="OnDestroy"/> once, if <see cref="OnCreate"/> ran.</item>
/// </list>
/// Of a whole tree that wakes up, every part is created before the first one is enabled.
/// </summary>
public abstract class Component : EngineObject
{
    [State] bool enabled = true;
    internal bool IsCreated;
    internal bool IsStarted;
    /// <summary>The object is active and the component enabled, and <see cref="OnEnable"/> has been called.</summary>
    internal bool IsOn;
    /// <summary>The tick in which the component was last switched on: its frame hook waits for the next.</summary>
    internal long OnSince;
    internal int[] Slots;

    public GameObject GameObject { get; internal set; }
    public Transform Transform => GameObject.Transform;
    public RectTransform RectTransform => GameObject.Transform as RectTransform;

    public override string Name
    {
        get => GameObject.Name;
        set => GameObject.Name = value;
    }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            RefreshOn();
        }
    }

    public bool IsActiveAndEnabled => enabled && GameObject.ActiveInTree;

    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }
    protected virtual void OnStart() { }
    /// <summary>Fifty times a second, whatever the frame does.</summary>
    protected virtual void OnFixedStep() { }
    protected virtual void OnFrame() { }
    /// <summary>After frame hooks and routines: where clips, puppets and particles move on.</summary>
    protected virtual void OnMotion() { }
    protected virtual void OnLateFrame() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }
    /// <summary>The player went elsewhere (true) or came back (false).</summary>
    protected virtual void OnPause(bool paused) { }

    public T GetComponent<T>() where T : class => GameObject.GetComponent<T>();
    public T GetComponentInChildren<T>(bool inactiveToo = false) where T : class => GameObject.GetComponentInChildren<T>(inactiveToo);
    public T GetComponentInParent<T>() where T : class => GameObject.GetComponentInParent<T>();

    /// <summary>Runs a routine up to its first wait and then on, wait by wait, as long as this object is active.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(this, steps);
    public void StopRoutine(Routine routine) => Routines.Stop(routine);
    /// <summary>Stops the routine that runs these steps. Started again, the steps go on where they were.</summary>
    public void StopRoutine(IEnumerator steps) => Routines.Stop(this, steps);

    internal void CreateOnce()
    {
        if (IsCreated || IsDestroyed || !GameObject.ActiveInTree)
            return;
        IsCreated = true;
        Run(Hook.Create);
    }

    internal void RefreshOn()
    {
        bool now = IsCreated && enabled && !IsDestroyed && GameObject.ActiveInTree;
        if (now == IsOn)
            return;
        IsOn = now;
        if (now)
        {
            OnSince = Clock.Tick;
            Hooks.Register(this);
            Run(Hook.Enable);
        }
        else
        {
            Hooks.Unregister(this);
            Run(Hook.Disable);
        }
    }

    /// <summary>Calls one hook. A fault in it is reported and the others go on: one broken lamp must not stop the restaurant.</summary>
    internal void Run(Hook hook, bool flag = false)
    {
        try
        {
            switch (hook)
            {
                case Hook.Frame: OnFrame(); break;
                case Hook.Motion: OnMotion(); break;
                case Hook.Late: OnLateFrame(); break;
                case Hook.Fixed: OnFixedStep(); break;
                case Hook.Create: OnCreate(); break;
                case Hook.Enable: OnEnable(); break;
                case Hook.Start: OnStart(); break;
                case Hook.Disable: OnDisable(); break;
                case Hook.Destroy: OnDestroy(); break;
                case Hook.Pause: OnPause(flag); break;
            }
        }
        catch (Exception fault)
        {
            Logger.Exception(fault, this);
        }
    }
}
