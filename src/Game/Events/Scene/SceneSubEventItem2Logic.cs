/// <summary>One of the things to do, in the strip.</summary>
public sealed class SceneSubEventItem2Logic : Component, IListItem<CookieSenceSubEvent, SceneSubEventView2Logic>
{
    public GameObject frame;
    public Image Icon;

    public CookieSenceSubEvent data { get; set; }
    public SceneSubEventView2Logic parentLogic { get; set; }

    public void Init()
    {
        Icon.Sprite = parentLogic.Load<Sprite>(data.GetIcon(true));
        // Selected has to be set before the list is filled, or the frame marks the former choice.
        frame.SetActive(data == parentLogic.Selected);
    }

    /// <summary>
    /// Looks the place up at the tap, as the list shrinks; -1 is ignored there.
    /// </summary>
    public void OnClick() => parentLogic.OnClickSelectSubEvent(parentLogic.SubEventVOList.IndexOf(data));
}
