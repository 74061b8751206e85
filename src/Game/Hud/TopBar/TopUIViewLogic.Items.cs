/*
 * Holds the bar's parts and moves them in and out of sight. GetSubView and GetPosBySubView turn a
 * TopUIInfoType into its part or its rectangle, so the rest can work by type. ApplyVisible
 * compares m_Current_TopSub with m_AllSubVisible and plays a clip where they differ, ApplyLayout
 * lines the counters up, and ApplyAddState decides which can be pressed. Handlers that hide parts
 * have to keep m_AllSubVisible in step, since the next clip is chosen by it.
 */
using QTK;
using static TopUIInfoType;

// The parts of the bar: where they are, and how they come and go.
public sealed partial class TopUIViewLogic
{
    /// <summary>
    /// The gap between the bar's right end and the first counter. Between counters there is none.
    /// </summary>
    const float Edge = 5;

    /// <summary>As wide as the bar.</summary>
    public RectTransform BasePos;
    public AniButton MenuNode, GoldNode, MoneyNode, StarNode, CollectionNode, SetNode, BackNode, BoomingNode, EntertainNode, ChallengeNode;
    public Text textTitle;
    public RectTransform MenuNodePos, GoldNodePos, MoneyNodePos, StarNodePos, CollectionNodePos, SetNodePos, BackNodePos, TextTitlePos,
        BoomingNodePos, EntertainNodePos, ChallengeTicketNodePos;
    public GameObject AddIconCoin, AddIconMoney, AddIconEntertain, AddIconChallenge;

    /// <summary>What is in sight. It decides whether a part still has to come or go.</summary>
    [NotCopied] public Dictionary<TopUIInfoType, bool> m_AllSubVisible = [];

    /// <summary>The part itself; nothing for a number that no part has.</summary>
    public Component GetSubView(TopUIInfoType subType) => subType switch
    {
        MENU => MenuNode,
        COIN => GoldNode,
        MONEY => MoneyNode,
        STAR => StarNode,
        COLLECTION => CollectionNode,
        SETTING => SetNode,
        BACK => BackNode,
        TITLE => textTitle,
        BOOMING => BoomingNode,
        ENTERTAIN => EntertainNode,
        CHALLENGETICKE => ChallengeNode,
        _ => null,
    };

    /// <summary>What gives a part its place in the row.</summary>
    public RectTransform GetPosBySubView(TopUIInfoType subType) => subType switch
    {
        MENU => MenuNodePos,
        COIN => GoldNodePos,
        MONEY => MoneyNodePos,
        STAR => StarNodePos,
        COLLECTION => CollectionNodePos,
        SETTING => SetNodePos,
        BACK => BackNodePos,
        TITLE => TextTitlePos,
        BOOMING => BoomingNodePos,
        ENTERTAIN => EntertainNodePos,
        CHALLENGETICKE => ChallengeTicketNodePos,
        _ => null,
    };

    /// <summary>Lets a part come or go. Nobody is called back when it has no clip for that.</summary>
    public void SubPlayAnimation(TopUIInfoType subType, TopUIInfoAniType aniType, Action callback = null)
    {
        // The clips belong to the part's parent. With no Animation there is nothing to wait for,
        // so the callback runs within this call.
        if (GetSubView(subType)?.Transform.Parent?.GetComponent<Animation>() is not { } animation)
        {
            callback?.Invoke();
            return;
        }
        string name = ClipOf(subType, aniType);
        if (animation[name] is not { } clip)
            return;
        // Ends a clip that is still running, so a part that turns round halfway starts on the
        // other clip.
        animation.Stop();
        animation.Play(name);
        if (callback is not null)
            Tween.After(clip.Length, callback).SetTarget(this);
    }

    /// <summary>
    /// BACK and TITLE have clips of their own and the other parts share a pair. Whatever isn't SHOW
    /// counts as leaving.
    /// </summary>
    static string ClipOf(TopUIInfoType subType, TopUIInfoAniType aniType) => (subType, aniType) switch
    {
        (BACK, TopUIInfoAniType.SHOW) => "TopUIView_begin2_ani",
        (BACK, _) => "TopUIView_back_over_ani",
        (TITLE, TopUIInfoAniType.SHOW) => "TopUIView_begin3_ani",
        (TITLE, _) => "TopUIView_over3_ani",
        (_, TopUIInfoAniType.SHOW) => "TopUIView_begin_ani",
        _ => "TopUIView_over_ani",
    };

    void ApplyVisible()
    {
        // Goes through each type and not just the wanted ones, because parts that are no longer
        // wanted have to leave.
        foreach (var type in AllGroupList)
        {
            bool isWanted = m_Current_TopSub.Contains(type);
            if (isWanted)
                GetSubView(type).SetSelfActive(true);
            // What is no longer wanted stays switched on: its clip takes it out of sight.
            if (m_AllSubVisible.TryGetValue(type, out bool isShown) && isShown != isWanted)
            {
                // Plays only on a change, so a part wanted by two screens in a row stays still. A
                // type without an entry would play nothing, which is why OnHideAllSub writes one
                // for each.
                SubPlayAnimation(type, isWanted ? TopUIInfoAniType.SHOW : TopUIInfoAniType.HIDE);
                m_AllSubVisible[type] = isWanted;
            }
            if (!isWanted)
                continue;
            // The wish may name the item itself; failing that the exchange model's item is taken,
            // and failing that 0, at which _updateCollection returns and leaves the counter as it
            // was.
            if (type == COLLECTION)
                _updateCollection(m_Current_TopSubDataDic?.TryGetValue(COLLECTION, out int item) is true ? item : Player.exchangeModel.modelData?.itemId ?? 0);
            if (type == CHALLENGETICKE)
            {
                bool isNew = Player.challengeLevelModel.challengeLevelVo.challengeVersion == 2;
                ChallengeNewIconGo.SetActive(isNew);
                ChallengeIconGo.SetActive(!isNew);
            }
        }
    }

    /// <summary>Counters stand in a row from the right edge; the others have places of their own.</summary>
    void ApplyLayout()
    {
        float offset = Edge;
        // Sorted by the enum's numbers, so the lowest type stands furthest right, whatever order
        // the screen listed them in.
        foreach (var type in m_Current_TopSub.Order())
        {
            // Leans on the enum's order: a new value placed between SETTING and ENTERTAIN would be
            // left out of the row.
            if (type is >= SETTING and <= ENTERTAIN)
                continue;
            var place = GetPosBySubView(type);
            float half = place.Width / 2;
            offset += half;
            // X counts from the bar's middle. In a bar 1000 wide, a counter of 100 gets 500 - (5 +
            // 50) = 445, and a next one of 80 gets 500 - (105 + 40) = 355, so their edges meet at
            // 395.
            place.LocalPosition = place.LocalPosition with { X = BasePos.Width / 2 - offset };
            offset += half;
        }
    }

    void ApplyAddState()
    {
        var states = m_AddStateList.TryPeek(out var top) ? top : DefaultAddState();
        foreach (var type in clickable)
        {
            // A type that the states don't mention keeps the button and plus it has now.
            if (!m_Current_TopSub.Contains(type) || !states.TryGetValue(type, out int state))
                continue;
            // Three things must hold: state 1, a screen to open, and the MAIN game type, which
            // COIN alone can do without.
            bool isActive = state == 1 && Views.Has(ViewBehind(type)) && (GameConst.GAME_TYPE == GameConstType.MAIN || type == COIN);
            ((AniButton)GetSubView(type)).Enabled = isActive;
            AddIconOf(type)?.SetActive(isActive);
        }
    }

    GameObject AddIconOf(TopUIInfoType type) => type switch
    {
        COIN => AddIconCoin,
        MONEY => AddIconMoney,
        ENTERTAIN => AddIconEntertain,
        CHALLENGETICKE => AddIconChallenge,
        _ => null,
    };

    void InitSubPackage()
    {
        if (GameConst.GAME_TYPE != GameConstType.SUB)
            return;
        foreach (var icon in (GameObject[])[AddIconCoin, AddIconMoney, AddIconEntertain])
            icon.SetActive(false);
        // Moves the texts relative to where they stand, so each call takes them 2 further left.
        foreach (var text in (Text[])[GoldText, MoneyText, ChallengeText])
            text.Transform.LocalPosition -= new Vector3(2, 0, 0);
        // The title is a Text and no button, so the type test passes over it.
        foreach (var type in AllGroupList)
            if (GetSubView(type) is AniButton button)
                button.Enabled = type is not (MONEY or STAR);
    }

    void OnHideAllSub(int tag, object data)
    {
        // Switches off at once, without clips. With the record at false, the next wish for a part
        // plays its SHOW clip.
        foreach (var type in AllGroupList)
        {
            m_AllSubVisible[type] = false;
            GetSubView(type).SetSelfActive(false);
        }
    }

    void OnHideSub(int tag, object data)
    {
        // Data of another kind counts as an empty list. The wish itself stays, so the next
        // ApplyVisible brings back a part that is still wanted.
        foreach (var type in data as IEnumerable<TopUIInfoType> ?? [])
            if (m_AllSubVisible.GetValueOrDefault(type))
            {
                SubPlayAnimation(type, TopUIInfoAniType.HIDE);
                m_AllSubVisible[type] = false;
            }
    }

    void OnShowChange(int tag, object data)
    {
        // Leaves m_AllSubVisible alone, so no clip follows. A part switched off here comes on
        // again when ApplyVisible next runs and still wants it.
        foreach (var change in data as IEnumerable<TopUIChangeShow> ?? [])
            if (m_Current_TopSub?.Contains(change.uiType) is true)
                GetSubView(change.uiType).SetSelfActive(change.isShow);
    }
}
