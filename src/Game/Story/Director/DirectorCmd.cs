using Newtonsoft.Json;
using QTK;

/// <summary>A line of a story's script. Behind its colon stands its record as a JSON object; without one it has the record's defaults.</summary>
public abstract class DirectorCmd<TData> : Command where TData : class, new()
{
    public TData data = new();

    protected static StoryDirector Director => StoryDirector.Instance;
    protected static StoryDataManager Tables => StoryDataManager.Instance;
    protected static CharacterModel Records => Player.characterModel;

    public override void Init(object data)
    {
        try
        {
            this.data = Json.Read<TData>(data?.ToString() ?? "") ?? new();
        }
        catch (JsonException fault)
        {
            Log.E($"[Story] {GetType().Name} can't read its line: {fault.Message}");
        }
    }

    public sealed override void Execute()
    {
        base.Execute();
        Run();
    }

    /// <summary>Does the work, and calls <see cref="Done"/> now or later.</summary>
    protected abstract void Run();

    protected void Done()
    {
        if (State == CommandState.Execute)
            State = CommandState.Finish;
    }

    /// <summary>Starts something that calls back, and waits for that only if asked to.</summary>
    protected void Run(bool isWait, Action<Action> start)
    {
        start(Done);
        if (!isWait)
            Done();
    }

    protected static Character ActorOf(int chaId) => Director.GetCharacter(chaId) as Character;

    protected static void StorePlace(int chaId, CharacterBase character)
        => Records.SetChaTransform(chaId, character.GetPosition().AsVector2(), character.GetAngle());
}
