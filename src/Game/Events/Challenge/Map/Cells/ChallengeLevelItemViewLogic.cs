/// <summary>A stretch of the older map's path. Only the lowest shows where it begins.</summary>
public sealed class ChallengeLevelItemViewLogic : Component, IListItem<ChallengePageItemData, ChallengeLevelViewLogic>
{
    public GameObject Foot;
    public Transform EffectParent;
    public List<ChallengeIconViewLogic> Icon = [];

    GameObject TreeEffectGo;

    public ChallengePageItemData data { get; set; }
    public ChallengeLevelViewLogic parentLogic { get; set; }

    public void Init()
    {
        // Made on the first Init and kept, so later ones don't pile up more.
        TreeEffectGo ??= parentLogic.CreateGameobject("ChallengeTree_Effect", EffectParent);
        Foot.SetActive(data.PageIndex == 0);
        // Icons beyond the end of the page get null and hide: with 8 levels for 10 icons, the last
        // two go. Levels past the last icon are not shown.
        for (int i = 0; i < Icon.Count; i++)
            Icon[i].Init(data.pageList.ElementAtOrDefault(i), parentLogic);
        Name = "ChallengeLevelItemView_" + data.PageIndex;
        parentLogic.ResetItemIndex();
    }
}
