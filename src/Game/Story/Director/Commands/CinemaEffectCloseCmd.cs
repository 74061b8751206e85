/// <summary>Slides the story's bars out while the script goes on.</summary>
public sealed class CinemaEffectCloseCmd : DirectorCmd<CinemaEffectCloseData>
{
    protected override void Run()
    {
        Director.StoryView.HideBackBlock(true, null);
        Done();
    }
}
