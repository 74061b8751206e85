/*
 * Adds portrait, name and a way to change them to the shared main settings, and shows a shortened
 * player id.
 */
using QTK;

/// <summary>The settings behind the top bar's cog, with the player's portrait.</summary>
[PrefabPath("GameSettingView")]
public sealed class GameSettingViewLogic : MainSettingsDialogLogic
{
    public PlayerPortrait CharacterHead;
    public Text PlayerName;

    public override void OnEnter()
    {
        base.OnEnter();
        CharacterHead.Follow(this, PlayerName);
    }

    public void OnChangeInfo() => ViewManager.Instance.ShowView<ChangeCharacterInfoViewLogic>(null, ViewManager.ViewLayer.POP, true);
    public void OnClickSelectLang() => ViewManager.Instance.ShowView<ChooseLanguageLogic>(null, ViewManager.ViewLayer.POP, true);

    /// <summary>
    /// Ten characters such as "1234567890" become "id:1234...7890"; eight or fewer come back whole
    /// and without the prefix. Only the display is shortened: copying takes the full id.
    /// </summary>
    protected override string Spell(string id) => id.Length > 8 ? $"id:{id[..4]}...{id[^4..]}" : id;
}
