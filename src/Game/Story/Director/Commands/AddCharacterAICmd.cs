/// <summary>Lets somebody stroll.</summary>
public sealed class AddCharacterAICmd : DirectorCmd<AddCharacterAIData>
{
    protected override void Run()
    {
        Director.AddCharacterAI(data.chaId, data.aiId);
        Done();
    }

    /// <summary>Finished from outside, it only stores what it would have left.</summary>
    public override void Finish() => Records.SetChaAiId(data.chaId, data.aiId);
}
