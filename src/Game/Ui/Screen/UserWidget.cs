/*
 * Moves an object's local position once, on start or an earlier AdjustWidget call, each axis by
 * its own pivot. The shared static sizes are read only then, so later changes to them don't move
 * it.
 */
namespace QTK;

/// <summary>Keeps a thing of the world at its edge of the stage. Sizes are world units.</summary>
public sealed class UserWidget : Component
{
    public static float DesginWidth = 11.36f, DesginHeight = 6.4f;
    public static float AdjustDesginWidth = 11.36f, AdjustDesginHeight = 6.4f;

    public UserPivot x;
    public UserPivot y;
    [NotCopied] public bool isAdjust;

    static UserWidget() => Frame.Resetting += static () => (DesginWidth, DesginHeight) = (AdjustDesginWidth, AdjustDesginHeight) = (11.36f, 6.4f);

    protected override void OnStart() => AdjustWidget();

    public void AdjustWidget()
    {
        // The shift builds on the current position, so a second run would add it again.
        if (isAdjust)
            return;
        isAdjust = true;
        var place = Transform.LocalPosition;
        place.X = Adjust(x, place.X, DesginWidth, AdjustDesginWidth);
        place.Y = Adjust(y, place.Y, DesginHeight, AdjustDesginHeight);
        Transform.LocalPosition = place;
    }

    /// <summary>
    /// Half the growth goes to each side, as places count from the middle: from 11.36 to 14.2, MIN
    /// takes -4 to -5.42, MAX 4 to 5.42, PERCENT 4 to 5.
    /// </summary>
    static float Adjust(UserPivot pivot, float place, float design, float now) => pivot switch
    {
        UserPivot.MIN => place - (now - design) / 2,
        UserPivot.MAX => place + (now - design) / 2,
        UserPivot.PERCENT => place * now / design,
        _ => place,
    };
}
