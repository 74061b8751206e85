/*
 * Places a look at each bend, creating the items on the first Fill and refilling them afterwards,
 * and tells how far down a bend lies.
 */
using QTK;

/// <summary>The road through the market, with a look at each bend.</summary>
[PrefabPath("ExchangeCosplayRoadView")]
public sealed class ExchangeCosplayRoadViewLogic : BaseViewLogic
{
    public RectTransform Content;
    public List<Transform> mPointArr = [];

    [NotCopied] public List<ExchangeCosplayViewLogic> mRewardLogic = [];

    public void Fill(List<ExchangeRewardData> road, bool isGuide)
    {
        // The first look not owned is the one for sale, and later ones are locked: with two of
        // four owned, next is 2 and place 3 is Locked. It is -1 when all are owned.
        int next = road.FindIndex(row => !row.IsOwned);
        for (int i = 0; i < Math.Min(road.Count, mPointArr.Count); i++)
        {
            if (i == mRewardLogic.Count)
                mRewardLogic.Add(ViewManager.Instance.ShowItem<ExchangeCosplayViewLogic>(null, mPointArr[i].GameObject, this)
                    .GetComponent<ExchangeCosplayViewLogic>());
            mRewardLogic[i].Fill(road[i], i == road.Count - 1, road[i].IsOwned ? LookState.Owned : i == next ? LookState.Buyable : LookState.Locked, isGuide);
        }
    }

    /// <summary>How far below the road's upper end a place lies.</summary>
    public float DepthOf(int place) => Content.Height / 2 - mPointArr[Math.Min(place, mPointArr.Count - 1)].LocalPosition.Y;
}
