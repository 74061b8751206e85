using QTK;

/// <summary>In a level: the letters that have been collected for the dining car.</summary>
[PrefabPath("CreamWordsPanel")]
public sealed class UICreamWordsPanelLogic : DialogLogic
{
    /// <summary>In the order in which ice creams fly: U, E, A, I, O.</summary>
    public List<Text> TextList = [];
    /// <summary>A, E, I, O, U.</summary>
    public List<Image> ImageList = [];

    public override void OnEnter()
    {
        var model = Player.diningCarModel;
        DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, true);
        foreach (var (count, kind) in TextList.Zip(DiningCarModel.IceCreamFlyList))
            count.Value = OrderScreenLogic.Digits(model.GetOwnDataByIdx((int)kind));
        foreach (var (image, name) in ImageList.Zip(model.GetWordLetterIconNameList()))
            image.Sprite = Load<Sprite>(name);
    }

    /// <summary>However the panel is closed, the level takes strokes again.</summary>
    public override void OnExit()
    {
        base.OnExit();
        DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, false);
    }

    public void OnClickCloseBtn() => CloseViewAin();
}
