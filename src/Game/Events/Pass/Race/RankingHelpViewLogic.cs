/*
 * Adapts the shared help screen to the race it was opened from. The model in the view data picks
 * the branch in each step: Easter gets its own picture, title and captions, while the level race
 * keeps the base content and reports opening and closing.
 */
using QTK;

[PrefabPath("RankingHelpView")]
public sealed class RankingHelpViewLogic : HelpViewLogic
{
    /// <summary>
    /// A null model counts as the level race.
    /// </summary>
    bool IsEaster => DataOrNew<RankingHelpViewData>().dataModel is EasterPreHeatModel;

    public override void OnEnter()
    {
        if (IsEaster)
            Picture[2].Sprite = Load<Sprite>("icon_easter_eggs");
        else
            AnalyticInit.Send("g_instructions_open",
                new { g_rank_num = Player.rankingModel.localPlayerVO.rankNum, g_level_id = StoreReports.Level });
    }

    public override void SetLocalization(int tag, object data)
    {
        if (IsEaster)
        {
            TextTitle.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.EasterEve_title);
            // The loop index starts at 0 and the keys at 1, so Caption[0] takes
            // EasterEve_Help_tips1.
            for (int i = 0; i < 3; i++)
                Caption[i].Value = LocalizedLang.GetUIValueByKey($"EasterEve_Help_tips{i + 1}");
        }
        base.SetLocalization(tag, data);
    }

    public override void OnExit()
    {
        base.OnExit();
        if (!IsEaster)
            AnalyticInit.OnEvent("g_instructions_close", "");
    }
}
