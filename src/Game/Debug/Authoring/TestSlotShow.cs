/*
 * Swaps the looks of one slot by copying templates under curSlotParent, each swap clearing what
 * stood there before. A change runs as a chain of callbacks: the animated copy from slotAction
 * plays first, then the still one from slotStatic takes its place, and then the caller is told.
 * Look 0 is the wreck, which has to play its "over" clip before another look is built. OnStart
 * must have run first, since the parent and the name prefix come from it.
 */
using QTK;

/// <summary>Shows how a slot's looks come and go, without touching the town. Behind its first four letters, its object is named like the templates.</summary>
public sealed class TestSlotShow : Component
{
    /// <summary>
    /// OnStart cuts this many letters off the object's name: "Slot12" gives the prefix "12_", so
    /// look 1 is "12_1_1" in slotAction and "12_1" in slotStatic.
    /// </summary>
    const int NamePrefix = 4;

    public GameObject[] slotStatic = [], slotAction = [];
    [Optional] public GameObject buildEffect, overEffect;
    public SlotState state;
    /// <summary>
    /// -1 stands for no look, so that it equals no index asked for.
    /// </summary>
    public int curCosplayIndex = -1;
    public string themePreName = "";
    [Optional] public Transform curSlotParent;

    protected override void OnStart() => (curSlotParent, themePreName) = (Transform, Name[Math.Min(NamePrefix, Name.Length)..] + "_");

    /// <summary>The wreck makes way for the first look, once.</summary>
    public void UnDoLockSlot(Action<int> done)
    {
        if (state == SlotState.New)
        {
            done?.Invoke(curCosplayIndex);
            return;
        }
        // With -1, ChangeSlot takes neither its shortcut for the same look nor its way back
        // through the wreck.
        curCosplayIndex = -1;
        ChangeOldSlot(1, done);
    }

    /// <summary>
    /// Plays the wreck's end, empties the slot and builds the look asked for. The state turns New
    /// only when that look has finished, and without a wreck template done is not called.
    /// </summary>
    public void ChangeOldSlot(int slotIndex, Action<int> done)
    {
        if (Animated(0) is not { } wreck)
            return;
        PlayAnim(Replace(wreck), SlotChangeEffect.Over, () =>
        {
            Clear();
            ChangeSlot(slotIndex, () =>
            {
                (state, curCosplayIndex) = (SlotState.New, slotIndex);
                done?.Invoke(slotIndex);
            });
        });
    }

    public void ChangeSlot(int slotIndex, Action finish)
    {
        // The look already stands, or is being built, so nothing is played again.
        if (slotIndex == curCosplayIndex)
        {
            finish?.Invoke();
            return;
        }
        if (curCosplayIndex == 0)
        {
            // Reset before the detour, because ChangeOldSlot comes back here and would otherwise
            // be sent round again.
            curCosplayIndex = -1;
            ChangeOldSlot(slotIndex, _ => finish?.Invoke());
            return;
        }
        // Set before the clip starts, so a second request for the same look doesn't restart it.
        curCosplayIndex = slotIndex;
        if (Animated(slotIndex) is not { } look)
            return;
        PlayAnim(Replace(look), SlotChangeEffect.Build, () =>
        {
            // The still copy replaces the animated one together with its sparks, which share the
            // parent.
            Replace(Array.Find(slotStatic, still => still.Name == themePreName + slotIndex));
            finish?.Invoke();
        });
    }

    public void PlayAnim(GameObject target, SlotChangeEffect effect, Action finish)
    {
        if (!target.Exists())
            return;
        // The town's own looks pop in without a clip.
        if (target.GetComponent<buildAnim>() is { } popping)
        {
            popping.animFinish = finish;
            return;
        }
        var animations = target.GetComponentsInChildren<Animation>();
        if (animations.Count == 0)
        {
            // Nothing to wait for, so the chain goes on at once.
            finish?.Invoke();
            return;
        }
        var (sparks, clip) = effect == SlotChangeEffect.Build ? (buildEffect, "buildAnim") : (overEffect, "overAnim");
        Place(sparks);
        // Stays 0 when no animation has the clip, and finish is then due without a wait.
        float seconds = 0;
        foreach (var animation in animations.Where(animation => animation.Has(clip)))
        {
            animation.WrapMode = default;
            seconds = animation.Play(clip).Length;
        }
        this.After(seconds, () => finish?.Invoke());
    }

    GameObject Animated(int look) => Array.Find(slotAction, template => template.Name == $"{themePreName}{look}_{look}");

    GameObject Replace(GameObject template)
    {
        Clear();
        return Place(template);
    }

    GameObject Place(GameObject template)
    {
        if (template is null)
            return null;
        var copy = Instantiate(template, curSlotParent);
        copy.Name = template.Name;
        copy.Transform.LocalPosition = Vector3.Zero;
        Tools.changeLayer(copy.Transform, TownSlotManager.TownViewLayer);
        copy.SetActive(true);
        return copy;
    }

    /// <summary>
    /// Counts down because each removal shifts the children behind it.
    /// </summary>
    void Clear()
    {
        for (int i = curSlotParent.ChildCount - 1; i >= 0; i--)
            DestroyNow(curSlotParent.GetChild(i).GameObject);
    }
}
