/// <summary>Ends the story.</summary>
public sealed class EndStoryCmd : DirectorCmd<EndStoryData>
{
    protected override void Run()
    {
        // The end callback and the END_STORY event run inside this call, before the command
        // finishes.
        Director.EndStory();
        Done();
    }
}
