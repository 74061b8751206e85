/// <summary>Says for a moment what is being built.</summary>
public sealed class CreateBuilderCmd : DirectorCmd<CreateBuilderData>
{
    protected override void Run() => Director.Scene.BuildTime($"正在建造建筑物：{data.buildId}", Done);
}
