public sealed class NpcEmployBubbleTipsLogicData
{
    public enum BubbleDirect { DIR_Left, DIR_Right }

    /// <summary>Where its corner is, in the world.</summary>
    public Vector3 contentPos;
    public BubbleDirect bubbleDirect;
    public string TipsKey = "Tips";
    public GameObject ParentView;
}
