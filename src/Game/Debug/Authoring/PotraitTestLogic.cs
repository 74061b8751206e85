using QTK;

/// <summary>A card with a name and a mood in place of a portrait, for somebody who is not drawn yet.</summary>
[PrefabPath("PotraitTest")]
public sealed class PotraitTestLogic : BaseViewLogic
{
    static readonly Color listening = new(0.7f, 0.7f, 0.7f, 1);

    public Image back;
    public Text character_name, express_name;
    [NotCopied] public bool isCur = true;

    public override void OnEnter()
    {
        SetIsCurrent(false);
        SetCharacterName(DataOrNew<ICharacterItem>().chaName);
    }

    public void SetIsCurrent(bool isCur)
    {
        if (this.isCur == isCur)
            return;
        this.isCur = isCur;
        back.KillTweens();
        back.ColorTo(isCur ? Color.White : listening, 0.4);
    }

    public void SetCharacterName(string name) => character_name.Value = name;
    public void SetExpressName(string name) => express_name.Value = name;
    public void PlayAnimation(IPotraitItem item) => SetExpressName(item.expressName);
}
