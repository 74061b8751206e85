using QTK;

/// <summary>The picture of what the golden pass is worth: the season's look, or its coins where the track has none.</summary>
public sealed class PuzzlePassLook : Component
{
    protected override void OnStart()
    {
        var look = Player.puzzlePassModel.GetAllCosplayDic().FirstOrDefault();
        GetComponent<Image>().Sprite = Assets.Load<Sprite>(
            StoryDataManager.Instance.GetBigCosplayNameByCosplayId(look.Key, look.Value) ?? "ui_monthcard_coinheap_height");
    }
}
