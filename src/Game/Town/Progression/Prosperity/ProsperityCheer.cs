using QTK;

/// <summary>A pop-up of prosperity under a cheering title in the player's language.</summary>
public abstract class ProsperityCheer : BaseViewLogic
{
    public Transform CharacterArea;
    /// <summary>The middle of the light.</summary>
    public Transform UnLockNode;

    /// <summary>The view's clip says when the title comes.</summary>
    public void EventFrameCallBack()
    {
        string name = "MainLb_" + GameConst.GetLanguage(false);
        if (Load<GameObject>(name) is not { } template)
            return;
        var title = CloneGamemObject(template, CharacterArea, default).Name("MainLb").GetComponent<Animation>();
        title.GetComponentInChildren<Text>().Value = LocalizedLang.GetUIValueByKey("Prosperity_Heading");
        this.PlayClip(title, name + "_begin_ani", () => title.Play(name + "_idle_ani"));
    }
}
