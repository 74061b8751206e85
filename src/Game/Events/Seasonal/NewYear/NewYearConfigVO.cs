/// <summary>A task of the New Year: to reach a combo so many times.</summary>
public sealed class NewYearConfigVO
{
    /// <summary>The place of its entry in the run's settings.</summary>
    public int ID;
    /// <summary>0 is a level's full combo.</summary>
    public int comboName = -1;
    public int needComboNum;
    public ItemVO rewardItemVO;
    /// <summary>1 once it is claimed.</summary>
    public int rewardGotStatus;

    public bool IsReached => GetCurThisNameComboNum() >= needComboNum;
    public bool IsClaimed => rewardGotStatus == 1;

    public int GetCurThisNameComboNum() => Player.newYearModel.GetComboNumByName(comboName);

    /// <summary>"Combo X3", or the words for a full one.</summary>
    public static string NameOf(int combo)
        => LocalizedLang.GetUIValueByKey(LangTypeKey.NewYearTask_title) + (combo == 0 ? LocalizedLang.GetUIValueByKey(LangTypeKey.NewYearTask_title1) : $"X{combo}");
}
