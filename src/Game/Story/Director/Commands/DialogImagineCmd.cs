/// <summary>Older scripts name thoughts with it. It shows none.</summary>
public sealed class DialogImagineCmd : DirectorCmd<DialogImagineData>
{
    protected override void Run() => Done();
}
