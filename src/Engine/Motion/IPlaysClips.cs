namespace Engine;

/// <summary>A component whose clips must fit the nodes below it.</summary>
interface IPlaysClips
{
    IEnumerable<AnimationClip> Clips { get; }
}
