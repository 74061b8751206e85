/// <summary>
/// Debug menu entries that steer the town's visitors through NpcManager. The interval and the two
/// maximums are just typed into properties here; nothing reaches the manager until the matching
/// button passes the value on.
/// </summary>
[OptionCategory("Npc刷新", "Guests")]
public sealed class GuestOptions : DeveloperOptions
{
    [Option("刷新间隔", "Seconds between two")] public int RefeshInterval { get; set; }

    [Option("设置刷新间隔", "Use these seconds")]
    public void SetNpcInterval()
    {
        // The interval goes in first, so that the updating started next begins with the new value
        // already handed over.
        NpcManager.Instance.SetRefeshInterval(RefeshInterval);
        NpcManager.Instance.StartUpdateNpc();
    }

    [Option("特殊NPC最大数量", "Most regulars")] public int SpecialMax { get; set; }
    [Option("设置特殊NPC", "Allow so many regulars")] public void SetSpecialMax() => NpcManager.Instance.SetSpecialMax(SpecialMax);
    [Option("普通NPC最大数量", "Most others")] public int NormalMax { get; set; }
    [Option("设置普通NPC", "Allow so many others")] public void SetNormalMax() => NpcManager.Instance.SetNormalMax(NormalMax);
    [Option("满座", "Finish this town and fill it")] public void FillTown() => BusyTown.Fill();
}
