/// <summary>Slides the story's bars in while the script goes on.</summary>
public sealed class CinemaEffectOpenCmd : DirectorCmd<CinemaEffectOpenData>
{
    protected override void Run()
    {
        Director.StoryView.ShowBackBlock(true, null);
        Done();
    }
}
