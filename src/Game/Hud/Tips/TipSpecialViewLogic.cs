using QTK;

/// <summary>The toast over a part of the town that is still closed.</summary>
[PrefabPath("TipSpecialView")]
public sealed class TipSpecialViewLogic : ToastViewLogic
{
    public GameObject main;
    [Optional] public Text content;

    public override void OnEnter()
    {
        base.OnEnter();
        if (content.Exists())
            content.Value = Data.text;
        flyAnimation();
    }

    public void flyAnimation() => Fly(main.Transform);
}
