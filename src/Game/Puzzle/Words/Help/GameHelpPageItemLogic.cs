/*
 * Fills one help page: both texts come from LocalizedLang by key, and the picture is loaded
 * through the parent view, so data and parentLogic must be set before Init runs.
 */
using QTK;

/// <summary>A page of the help.</summary>
public sealed class GameHelpPageItemLogic : Component, IListItem<GameHelpDataVO, BaseViewLogic>
{
    public Text TitleText, ContentText;
    public Image HelpImage;

    public GameHelpDataVO data { get; set; }
    public BaseViewLogic parentLogic { get; set; }

    public void Init()
    {
        if (data is null || parentLogic is null)
            return;
        TitleText.Value = LocalizedLang.GetUIValueByKey(data.TitleKey);
        HelpImage.Sprite = parentLogic.Load<Sprite>(data.IconPath);
        ContentText.Value = LocalizedLang.GetUIValueByKey(data.ContentKey);
    }
}
