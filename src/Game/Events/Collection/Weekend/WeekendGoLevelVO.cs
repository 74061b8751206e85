/*
 * Holds the saved state of one race as three parallel sets of fields, one set per section. Callers
 * pass a section number to the accessors, and Of picks the field: Section_1 leads to the Zero
 * fields, Section_2 to the Frist ones and Section_3 to the Second ones.
 */
using QTK;
using static WeekendGoLevelSection;

/// <summary>A weekend race. Its three sections are called Zero, Frist and Second; times are seconds since 1970.</summary>
public sealed class WeekendGoLevelVO : BaseVO
{
    public long activityTime_start_S1, activityTime_start_S2, activityTime_start_S3, activityTime_end;
    public List<ItemVO> preHotRewardList = [];
    public List<ASectionData> ZeroSectionConfigList = [], FristSectionConfigList = [], SecondSectionConfigList = [];
    public int ZeroSectionPassStage, FristSectionPassStage, SecondSectionPassStage;
    public List<int> ZeroSectionClaimList = [], FristSectionClaimList = [], SecondSectionClaimList = [];
    /// <summary>The wins that the player has seen counted.</summary>
    public int ZeroSectionSeeStage, FristSectionSeeStage, SecondSectionSeeStage;
    public bool AutoPopSection_1, AutoPopSection_2, AutoPopSection_3;
    /// <summary>The day on which it last popped up, as yyyyMMdd.</summary>
    public string AutoPopDataString = "";
    public bool isPreHotRewardPaid;

    public List<ASectionData> Milestones(int section) => Of(section, ref ZeroSectionConfigList, ref FristSectionConfigList, ref SecondSectionConfigList);
    public List<int> Claims(int section) => Of(section, ref ZeroSectionClaimList, ref FristSectionClaimList, ref SecondSectionClaimList);
    /// <summary>
    /// Returns the field itself and not a copy, so an assignment to Wins(2) changes
    /// FristSectionPassStage.
    /// </summary>
    public ref int Wins(int section) => ref Of(section, ref ZeroSectionPassStage, ref FristSectionPassStage, ref SecondSectionPassStage);
    public ref int Seen(int section) => ref Of(section, ref ZeroSectionSeeStage, ref FristSectionSeeStage, ref SecondSectionSeeStage);
    public ref bool WasShown(int section) => ref Of(section, ref AutoPopSection_1, ref AutoPopSection_2, ref AutoPopSection_3);
    /// <summary>
    /// A section ends where the next one starts, so EndOf(1) is activityTime_start_S2; the third
    /// ends with the race.
    /// </summary>
    public long EndOf(int section) => Of(section, ref activityTime_start_S2, ref activityTime_start_S3, ref activityTime_end);

    /// <summary>
    /// Any number but 1 and 3 falls to the second field, so Section_pastDue reads day two's values.
    /// </summary>
    static ref T Of<T>(int section, ref T first, ref T second, ref T third)
        => ref section == Section_1 ? ref first : ref section == Section_3 ? ref third : ref second;
}
