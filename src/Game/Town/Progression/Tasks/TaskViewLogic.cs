/*
 * Both methods do nothing, so a caller of Show never gets onComplete called.
 */
using QTK;

/// <summary>The day's tasks.</summary>
[StandIn, PrefabPath("TaskView")]
public sealed class TaskViewLogic : BaseViewLogic
{
    public static void Show(object data, Action onComplete) { }

    public static void AlbumUpdateRedPoint(int eventType, object val) { }
}
