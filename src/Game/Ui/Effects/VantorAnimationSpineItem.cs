/// <summary>A step of a <see cref="VantorAnimationSpinCtrl"/>.</summary>
[State]
public sealed class VantorAnimationSpineItem
{
    /// <summary>What plays: an object with clips, or a figure.</summary>
    public GameObject Holder;
    /// <summary>The clip's name, or the number of the figure's animation.</summary>
    public string AnimatinName;
    public float DelayTime;

    /// <summary>Who is meant, until the view is built.</summary>
    [State] internal string holderName;
}
