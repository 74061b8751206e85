/// <summary>A portrait to choose.</summary>
public sealed class CharacterHeadItemLogic : Component, IListItem<IAlbumCharacterVO, ChangeCharacterInfoViewLogic>
{
    public PlayerPortrait Head;
    public GameObject selectBorder, selectIcon;

    public IAlbumCharacterVO data { get; set; }
    public ChangeCharacterInfoViewLogic parentLogic { get; set; }

    /// <summary>
    /// Needs data and parentLogic to be set; with no current character it compares against 0.
    /// </summary>
    public void Init()
    {
        Head.Show(data, parentLogic);
        SetSelectState(parentLogic.CurrentCharacter?.CharacterID ?? 0);
    }

    /// <summary>
    /// Sets both marks either way, so the cell chosen before loses them when the dialog calls this
    /// on all cells.
    /// </summary>
    public void SetSelectState(int selectId)
    {
        selectBorder.SetSelfActive(selectId == data.CharacterID);
        selectIcon.SetSelfActive(selectId == data.CharacterID);
    }

    public void OnItemClick() => parentLogic?.OnItemClickCallBack(data);
}
