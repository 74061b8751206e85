using QTK;

/// <summary>Says where an event's bonus comes from. Any touch closes it.</summary>
[PrefabPath("BuffTipsView")]
public sealed class BuffTipsViewLogic : BaseViewLogic
{
    public Text lbBubbleTitle, lbBubbleTips_1_1, lbBubbleTips_1_2, lbBubbleTips_2_1, lbBubbleTips_2_2;

    /// <summary>The tap that opened it is over.</summary>
    bool isListening;

    public override void OnEnter()
    {
        var tips = DataOrNew<BuffTipsViewData>();
        bool isProsperity = tips.isProsperityReward;
        LocalizedLang.SetUITextLocalization(lbBubbleTitle, isProsperity ? "SCENE_EVENT_BuffBubble_ProsperityTitle" : "SCENE_EVENT_BuffBubble_NpcTitle");
        LocalizedLang.SetUITextLocalization(lbBubbleTips_1_1, isProsperity ? "SCENE_EVENT_BuffBubble_CosplayTips" : "SCENE_EVENT_BuffBubble_NpcTips");
        LocalizedLang.SetUITextLocalization(lbBubbleTips_2_1, "SCENE_EVENT_BuffBubble_MapTips");
        (lbBubbleTips_1_2.Value, lbBubbleTips_2_2.Value) = (isProsperity ? $"{tips.buff_cosplay}%" : $"{tips.buff_npc}s", $"{tips.buff_map}%");
        lbBubbleTips_2_1.Transform.Parent.GameObject.SetActive(isProsperity && tips.buff_map > 0);
        AnalyticInit.Send(SceneEventModel.Report, new { buff_preview = 1, buff_preview_type = isProsperity ? 1 : 2 });
    }

    protected override void OnFrame()
    {
        if (isListening && Input.PointerUp)
            CloseViewAin();
        isListening = true;
    }
}
