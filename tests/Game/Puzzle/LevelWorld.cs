using QTK;
using Level = CustomEvent.EventTypeVal;

namespace Tests;

/// <summary>A level on the stage, and what it tells.</summary>
public abstract class LevelWorld : PlayerWorld
{
    protected readonly List<string> Heard = [];

    protected static GameDataVO Record => Progress.gameDataVO;

    /// <summary>Opens a level up to where play begins; without a number, the one that the player has reached.</summary>
    protected static void Play(int stage = 0)
    {
        LevelStage.Play(stage);
        Begin();
    }

    /// <summary>Waits until the player may swipe.</summary>
    protected static void Begin()
    {
        for (int i = 0; i < 600 && !GameWorld.IsPlaying; i++)
            Frame.Tick();
    }

    protected void Listen(params Level[] events)
    {
        foreach (var what in events)
            EventManager.Instance.AddEventListener(what, (_, data) => Heard.Add(data is int or bool ? $"{what} {data}" : what.ToString()));
    }
}
