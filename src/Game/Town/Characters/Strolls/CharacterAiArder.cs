/*
 * Alternates between a random pause and a random pastime: OnFrame counts the pause, and the end of
 * the animation calls _nextArder, which draws the next one. No time is counted while a pastime
 * plays.
 */
using QTK;

/// <summary>Lets an actor who stands about do one of its pastimes now and then.</summary>
public sealed class CharacterAiArder : Component
{
    [NotCopied] public List<ICharacterActionItem> _actionList = [];

    float _aiDeltaTime;
    float _indexTime;
    bool _isAction;

    protected override void OnStart() => _nextArder();

    protected override void OnFrame()
    {
        if (_isAction || (_indexTime += Clock.Delta) < _aiDeltaTime)
            return;
        (_indexTime, _isAction) = (0, true);
        if (_actionList.Count > 0 && GetComponent<CharacterBase>() is { } actor)
            actor.PlayAni(_actionList.GetRandomItem(), 1, 0, _nextArder);
    }

    /// <summary>
    /// Gives a pause from 8 up to just under 20 seconds.
    /// </summary>
    void _nextArder() => (_aiDeltaTime, _isAction) = (8 + 12 * Rng.Shared.NextSingle(), false);
}
