public sealed class DialogIconViewData
{
    /// <summary>Of a task, a recipe or an item.</summary>
    public int id;
    public StoryNewIconType newIconType;
    /// <summary>Loads the card's pictures.</summary>
    public DialogViewLogic parent;
}
