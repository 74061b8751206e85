/*
 * Draws a tile from its RichmanMapCellData and the state of the two models. Scenery goes to
 * Decorate; a stone gets its look from where the token is seen, from the golden road and from the
 * cells already used. The tile never moves the token itself: it dispatches an event with itself as
 * the goal, and RichmanViewLogic places the token or lets it hop.
 */
using QTK;

/// <summary>A tile of the board: a stone with what lies on it, or scenery.</summary>
[PrefabPath("RichmanMapCell")]
public sealed class RichmanMapCellLogic : BaseViewLogic
{
    /// <summary>Kinds of tiles.</summary>
    public const int Stone = 1, Picture = 2, Template = 3;
    /// <summary>Kinds of cells.</summary>
    const int Plain = 1, FirstIcon = 2, Destination = 8, GuideCell = 3;

    /// <summary>
    /// The order matters, as the index is the cell's kind less 2: kind 2 takes the first picture
    /// and kind 7 the last. Kinds 1 and 8 fall outside and have no icon.
    /// </summary>
    static readonly string[] icons =
        ["ui_richman_icon_gold", "ui_richman_icon_goldheap", "ui_richman_icon_gem", "ui_richman_box_wood", "ui_richman_box_silver", "ui_richman_box_gold"];

    public Image ImgMapOver, ImgMap, ImgIcon, ImgDecorate;
    public GameObject Picnic;
    public Animation DoubleAnim;
    [NotCopied] public RichmanMapCellData Data;

    /// <summary>
    /// Only for a stone, since scenery has no rewardVo.
    /// </summary>
    public int CellIndex => Data.rewardVo.Id - 1;

    /// <param name="isUpdatePlayerPos">Puts the token here if this is its cell.</param>
    /// <param name="isDoubleAnim">A coin drops on a stone that the golden road has just filled.</param>
    public void InitRichmanMapData(RichmanMapCellData cellData, bool isUpdatePlayerPos, bool isDoubleAnim)
    {
        Data = cellData;
        if (Data.rewardVo is not { } cell)
        {
            Decorate(Data.tileMapVo);
            return;
        }
        var model = Player.richmanModel;
        bool isGolden = Player.richManGiftModel.HasGoldRoad();
        // The booked cell may already be ahead of the token, so the look follows the cell where it
        // is seen.
        int shown = model.GetGirdIdx(true), kind = isGolden ? cell.GoldType : cell.RewardType;
        GameObject.Name = cell.Id == GuideCell && Data.isGuide ? "GuideRichmanGridCell" : $"{cell.Id}";
        ImgMap.SetSelfActive(kind != Destination);
        // Stones up to the token look walked; those ahead differ by whether the golden road is
        // owned.
        ImgMap.Sprite = Load<Sprite>(shown >= CellIndex ? "ui_richman_state1" : isGolden ? "ui_richman_state4" : "ui_richman_state3");
        ImgMapOver.SetSelfActive(kind == Destination);
        Picnic.SetActive(shown != CellIndex);
        // Only a stop uses up an icon. After a roll from index 4 to 7, stones 5 and 6 keep theirs,
        // and 7 loses its own once the token is seen there, although the stop was recorded at the
        // press.
        string icon = model.CheckRecordListByIdx(CellIndex) && shown >= CellIndex ? null : icons.ElementAtOrDefault(kind - FirstIcon);
        ImgIcon.SetSelfActive(icon is not null);
        if (icon is not null)
            ImgIcon.Sprite = Load<Sprite>(icon);
        // Only stones that are plain without the road have gained something new.
        if (icon is not null && isGolden && isDoubleAnim && cell.RewardType == Plain)
            this.PlayClip(DoubleAnim, "RichmanMapCell_jinbi_ani");
        if (shown == CellIndex && isUpdatePlayerPos)
            DispatchEvent(UserEventType.RICHMAN_PALYER_UPDATE_POS, new RichmanPlayerMoveData { cellLogic = this });
    }

    /// <summary>Lets the token jump here.</summary>
    public void UpdatePlayerGrid(bool isLast, List<ItemVO> rewardList) => DispatchEvent(UserEventType.RICHMAN_PALYER_UPDATE_POS,
        new RichmanPlayerMoveData { isAnim = true, isLastStep = isLast, cellLogic = this, rewardList = rewardList });

    void Decorate(RichmanMapVO tile)
    {
        // Hides the picture for a stone tile that has no reward cell.
        ImgDecorate.SetSelfActive(tile.mapType is Picture or Template);
        (ImgDecorate.Transform.LocalPosition, ImgDecorate.Transform.LocalScale) = (new(tile.posX, tile.posY, 0), new(tile.flip == -1 ? -1 : 1, 1, 1));
        // A template needs the object active as its parent, but not the image on it.
        ImgDecorate.Enabled = tile.mapType == Picture;
        if (tile.mapType == Template)
            ComponentUtil.CreateGameObject(Load<GameObject>(tile.img), ImgDecorate.Transform);
        else if (tile.mapType == Picture)
        {
            ImgDecorate.Sprite = Load<Sprite>(tile.img);
            ImgDecorate.SetNativeSize();
        }
    }
}
