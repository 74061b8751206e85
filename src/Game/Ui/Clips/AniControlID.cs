/// <summary>Lets a clip choose by a number which of the clips on the same object plays.</summary>
public sealed class AniControlID : Component
{
    [Optional] public Animation ani;
    /// <summary>The names of all clips.</summary>
    [NotCopied] public List<string> aniList = [];
    /// <summary>The first clip is 1. 0 changes nothing.</summary>
    public int number;

    protected override void OnStart()
    {
        ani ??= GetComponent<Animation>();
        for (int i = 0; i < ani?.Count; i++)
            aniList.Add(ani[i].Name);
    }

    protected override void OnFrame()
    {
        if (number > 0 && number <= aniList.Count)
            ani.Play(aniList[number - 1]);
    }
}
