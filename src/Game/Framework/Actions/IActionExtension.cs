using System.Collections;

namespace QTK;

public static class IActionExtension
{
    /// <summary>Calls back after some seconds, unless the component's object is switched off or destroyed before.</summary>
    public static T Delay<T>(this T selfBehaviour, float seconds, Action delayEvent) where T : Component
        => selfBehaviour.ExecuteNode(DelayAction.Allocate(seconds, delayEvent));

    /// <summary>Runs a node on a component, from this frame on.</summary>
    public static T ExecuteNode<T>(this T selBehaviour, IAction commandNode) where T : Component
    {
        selBehaviour.StartRoutine(commandNode.Execute());
        return selBehaviour;
    }

    /// <summary>The steps of a routine that runs the node to its end.</summary>
    public static IEnumerator Execute(this IAction selfNode)
    {
        if (selfNode.Finished)
            selfNode.Reset();
        while (!selfNode.Execute(Clock.Delta))
            yield return null;
    }
}
