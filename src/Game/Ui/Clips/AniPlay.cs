using System.Collections;

/// <summary>For looking at clips: the right button plays the way in and then the rest, the left one the way out.</summary>
public sealed class AniPlay : Component
{
    public GameObject obj;
    [NotCopied] public Animation ani;
    [NotCopied] public List<string> list = [];
    public AnimationClip begin;
    public AnimationClip idle;
    public AnimationClip over;

    bool wasHeld;

    protected override void OnCreate() => ani = obj.GetComponent<Animation>();

    protected override void OnFrame()
    {
        if (Input.RightButtonHeld && !wasHeld)
        {
            list = [begin.Name, idle.Name];
            StartRoutine(PlayList());
        }
        wasHeld = Input.RightButtonHeld;
        if (Input.PointerDown && obj.Exists())
            ani.Play(over.Name);
    }

    IEnumerator PlayList()
    {
        foreach (string name in list)
        {
            Log.I(name);
            ani.CrossFade(name);
            yield return Wait.Seconds(ani[name].Length);
        }
    }
}
