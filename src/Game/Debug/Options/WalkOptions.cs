/// <summary>
/// Tries out how fast a story character's walk clip plays against its ground speed, for the
/// character whose id is typed in.
/// </summary>
[OptionCategory("角色速率调整", "Pace of a walk")]
public sealed class WalkOptions : DeveloperOptions
{
    [Option("角色ID", "Character")] public int character_id { get; set; } = -1;
    [Option("角色移动速率", "Clip speed for each unit of ground speed")] public float character_walkSpeedMulti { get; set; } = 10;

    /// <summary>
    /// Looked up at every press. It is null without story characters or when the id finds no
    /// Character, and both buttons then do nothing.
    /// </summary>
    Character Walker => QZStoryManager.Instance.Character?.GetCharacterById(character_id) as Character;

    [Option("确认", "Try it")] public void SetCharacterWalkSpeedMulti() => Walker?.SetWalkAniWalkSpeedMulti(character_id, character_walkSpeedMulti);
    [Option("关闭", "As the table says")] public void closeCharacterDebug() => Walker?.SetWalkAniWalkSpeedMulti(character_id, -1);
}
