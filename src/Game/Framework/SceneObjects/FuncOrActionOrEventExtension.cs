/*
 * Wraps calls to delegates and signals so that null is skipped instead of throwing. The overload
 * for Func returns the function's result; the others return whether there was something to call,
 * not whether the call achieved anything. Exceptions from the called code are not caught.
 */
namespace QTK;

/// <summary>Calls back if there is anyone to call.</summary>
public static class FuncOrActionOrEventExtension
{
    /// <summary>
    /// For null the answer is the default of T, which looks the same as a function that returned
    /// it: a null Func&lt;int&gt; gives 0.
    /// </summary>
    public static T InvokeGracefully<T>(this Func<T> selfFunc) => selfFunc is null ? default : selfFunc();

    public static bool InvokeGracefully(this Action selfAction)
    {
        selfAction?.Invoke();
        return selfAction is not null;
    }

    public static bool InvokeGracefully<T>(this Action<T> selfAction, T t)
    {
        selfAction?.Invoke(t);
        return selfAction is not null;
    }

    public static bool InvokeGracefully<T, K>(this Action<T, K> selfAction, T t, K k)
    {
        selfAction?.Invoke(t, k);
        return selfAction is not null;
    }

    public static bool InvokeGracefully(this Signal selfAction)
    {
        selfAction?.Invoke();
        return selfAction is not null;
    }

    public static bool InvokeGracefully<T>(this Signal<T> selfAction, T t)
    {
        selfAction?.Invoke(t);
        return selfAction is not null;
    }

    /// <summary>
    /// Takes delegates that fit no typed overload. The arguments are matched at run time, so a
    /// wrong number or type throws there, an exception from the target arrives wrapped in a
    /// TargetInvocationException, and a return value is dropped.
    /// </summary>
    public static bool InvokeGracefully(this Delegate selfAction, params object[] args)
    {
        selfAction?.DynamicInvoke(args);
        return selfAction is not null;
    }
}
