/*
 * Plays out one place at the car from a customer's data. InitNpcUI builds the figure and the order
 * rows, then walks the customer in and opens the bubble. MoveToItemIdx lands an ice cream on a
 * row, and FlyReward followed by ChangeNpcAni ends the visit, the latter looping back into
 * InitNpcUI with the next customer. The rows are held in the order of needList, so an item index
 * means the same in the data and on the screen. Counts are read from the shared data when needed
 * and are not kept here.
 */
using QTK;

/// <summary>A place before the car: a customer walks up, shows the order in a bubble, cheers when it is complete and walks on.</summary>
public sealed class DiningCarPeopleItemLogic : BaseViewLogic
{
    const float RowPitch = 62, BubbleMargin = 68, Beat = 0.266f, Stroll = 90, Standing = 150, Walking = 110;

    public Transform PeopleNode;
    /// <summary>Where the figure stands, in the world's units.</summary>
    public Transform Figure;
    public RectTransform BubbleImg;
    public Image GoldImg;
    public Text GoldLab;
    public GameObject ItemNode;

    readonly List<DiningCarOrderRow> mItemList = [];
    DiningCarNpcData mNpcData;
    GameObject person;

    static DiningCarModel Model => Player.diningCarModel;

    /// <summary>
    /// Answers from the data and not from the rows, so it can be true while ice creams are still in
    /// the air.
    /// </summary>
    public bool IsServed => mNpcData.IsComplete;

    /// <summary>
    /// Once the delay is over the entry takes 2 * 0.266 s of walking and 1.5 * 0.266 s for the
    /// bubble, about 0.93 s, and only then is callBack run.
    /// </summary>
    public void InitNpcUI(DiningCarNpcData data, float delay, Action callBack)
    {
        GameObject.SetActive(true);
        InitItemData(data);
        BubbleImg.LocalScale = Vector3.Zero;
        PeopleNode.LocalPosition = PeopleNode.LocalPosition with { X = -Stroll };
        var fade = PeopleNode.GameObject.GetOrAdd<CanvasGroup>();
        fade.Alpha = 0;
        Act("walk", Walking);
        new Sequence().AppendInterval(delay).Append(PeopleNode.LocalMoveXTo(0, 2 * Beat).SetEase(Ease.Linear)).Join(fade.FadeTo(1, Beat))
            .AppendCallback(() => Act("idle", Standing)).Append(BubbleImg.ScaleTo(1, 1.5f * Beat).SetEase(Ease.OutBack))
            .AppendCallback(() => callBack?.Invoke()).SetTarget(this);
    }

    /// <summary>An ice cream flies to its row, which then counts it.</summary>
    public void MoveToItemIdx(Transform cone, int idx, Action callBack)
    {
        var row = mItemList[idx];
        new Sequence().Append(cone.ScaleTo(1.2f, 0.5)).Append(cone.ScaleTo(0.7f, 0.5)).SetTarget(cone);
        // The flight lasts 1 s, the row's pulse 0.5 s and the pause 0.3 s, so callBack comes 1.8 s
        // after the start.
        new Sequence().Append(cone.MoveTo(row.ItemIconImg.Transform.Position, 1).SetEase(Ease.InOutSine)).AppendCallback(Land)
            .Append(row.Transform.ScaleTo(0.9f, 0.1)).Append(row.Transform.ScaleTo(1.2f, 0.233)).Append(row.Transform.ScaleTo(1, 0.167))
            .AppendInterval(0.3).AppendCallback(() => callBack?.Invoke()).SetTarget(this);

        void Land()
        {
            cone.SetSelfActive(false);
            Destroy(cone.GameObject, 1);
            // Missing is read on landing, so the row shows all that is still wanted and does not
            // count down by one for each cone.
            row.Show(mNpcData.Missing(idx));
            row.Sparks.Play();
            AudioManager.Instance.PlayEffect("sound_xiangqian");
        }
    }

    public void FlyReward()
    {
        Act("cheer", Standing);
        if (Model.GetItemReward() is { } reward)
            OrderScreenLogic.Fly(reward, GoldImg.Transform);
    }

    /// <summary>
    /// Leaving takes 0.5 + 0.266 + 0.266 s, about 1.03 s; with the next customer's entry it is
    /// about 1.96 s.
    /// </summary>
    public void ChangeNpcAni(DiningCarNpcData next)
        => new Sequence().AppendInterval(0.5).Append(BubbleImg.ScaleTo(0, Beat).SetEase(Ease.InBack)).AppendCallback(() => Act("walk", Walking))
            .Append(PeopleNode.LocalMoveXTo(Stroll / 2, Beat).SetEase(Ease.Linear)).Join(PeopleNode.GameObject.GetOrAdd<CanvasGroup>().FadeTo(0, Beat))
            .AppendCallback(() => InitNpcUI(next, 0, null)).SetTarget(this);

    void InitItemData(DiningCarNpcData data)
    {
        mNpcData = data;
        if (person.Exists())
            Destroy(person);
        // A customer is listed by the picture of the head; the whole figure goes by the same name.
        string head = Model.GetNpcPeopleName(data.nameId);
        // A name such as "head_x" gives "person_x_large"; with an empty name there is no figure,
        // and Act then does nothing.
        person = head.Length > 0 ? Views.Create(head.Replace("head_", "person_") + "_large", Figure) : null;

        mItemList.ForEach(row => Destroy(row.GameObject));
        mItemList.Clear();
        // Two kinds give a bubble of 2 * 62 + 68 = 192, with rows at 92.8 and 154.8.
        BubbleImg.SetSize(1, data.needList.Count * RowPitch + BubbleMargin);
        for (int i = 0; i < data.needList.Count; i++)
        {
            var row = CloneGamemObject(ItemNode, BubbleImg, new(0, BubbleMargin + (i + 0.4f) * RowPitch, 0)).GetComponent<DiningCarOrderRow>();
            // Kinds count from 0 but the pictures from 1, so kind 0 loads ui_dining_car_icon_1.
            row.ItemIconImg.Sprite = Load<Sprite>($"ui_dining_car_icon_{data.needList[i] + 1}");
            row.Show(data.Missing(i));
            mItemList.Add(row);
        }
        var reward = Model.GetItemReward() ?? new() { id = (int)EItemID.Coin };
        GoldImg.Sprite = Load<Sprite>(reward.id == (int)EItemID.Money ? "ui_commo_small_diamond" : "common_gold_small_new");
        GoldLab.Value = RewardPicture.CountOf(reward);
    }

    void Act(string move, float facing)
    {
        if (!person.Exists())
            return;
        person.GetComponent<Figure>().firstFacing = facing;
        person.GetComponent<Figure>().Face(facing);
        var moves = person.GetComponent<Animation>();
        // A clip is added once for each figure, as a new customer's figure may come without it.
        if (!moves.Has(move))
            moves.AddClip(Load<AnimationClip>(move), move);
        moves.CrossFade(move);
    }
}
