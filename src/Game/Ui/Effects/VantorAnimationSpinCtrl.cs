using System.Xml.Linq;
using QTK;

/// <summary>
/// Plays clips and animations of figures one after another, a step at each call: <c>&lt;step of="Lid" play="open"/&gt;</c> for a clip,
/// <c>&lt;step of="Dog" play="2"/&gt;</c> for a figure.
/// </summary>
public sealed class VantorAnimationSpinCtrl : Component, IReadsElement
{
    public List<VantorAnimationSpineItem> AnimationList = [];
    /// <summary>Switched on, it plays from the first step.</summary>
    public bool PlayAnim;

    int m_curIndex;

    public void Read(XElement from)
    {
        foreach (var step in from.Elements("step"))
            AnimationList.Add(new() { holderName = (string)step.Attribute("of"), AnimatinName = (string)step.Attribute("play") });
    }

    protected override void OnFrame()
    {
        if (!PlayAnim)
            return;
        (PlayAnim, m_curIndex) = (false, 0);
        PlayAnimation(0);
    }

    /// <summary>Plays the next step. Clips call it from their events.</summary>
    public void PlayAnimation(float dt)
    {
        if (m_curIndex >= AnimationList.Count)
            return;
        var step = AnimationList[m_curIndex++];
        var holder = step.Holder ??= Find(step.holderName);
        if (holder?.GetComponent<Animation>() is { } clips)
        {
            Log.I("===play:" + step.AnimatinName);
            clips.Play(step.AnimatinName);
        }
        else if (holder?.GetComponent<Puppet>() is { } figure && step.AnimatinName.ToInt(-1) is >= 0 and var number && number < figure.Animations.Count)
        {
            Log.I("===play:" + figure.Animations[number].Name);
            figure.SetAnimation(number, number, false);
        }
    }

    /// <summary>The nearest object of that name: below this one, else below what is above it.</summary>
    GameObject Find(string name)
    {
        Transform found = null;
        for (var from = Transform; from is not null && found is null; from = from.Parent)
            found = from.FindChildRecursion(name);
        return found?.GameObject;
    }
}
