/*
 * Gives each portrait a slot on its side and tells it when to enter, leave, brighten or think.
 * CreatePotrait fills a free slot, and RefreshPotrait slides the newcomers in when somebody
 * speaks; RemovePotrait and EndDialog send portraits out. The two lists hold those who take part.
 * A refresh also notes the speaker's side and x, which DialogViewLogic reads afterwards to place
 * the name tag.
 */
using QTK;

/// <summary>The places of the portraits, left and right, and who of them speaks. The right ones are mirrored.</summary>
public sealed class PotraitContainer : Component
{
    const float Stagger = 0.06f;
    /// <summary>Seconds for which the first speaker has the stage to himself.</summary>
    const float SpeakerFirst = 0.35f;

    public List<RectTransform> LeftContainer = [], RightContainer = [];

    /// <summary>
    /// In order of arrival, not of slots: a newcomer in a freed front slot still goes to the end.
    /// </summary>
    readonly List<PotraitImageLogic> _leftPotraitList = [], _rightPotraitList = [];
    PortraitLocation _curLocation;
    float _curPosX;
    bool _isJustDialog;

    public PortraitLocation GetCurPotraitDir() => _curLocation;
    public float GetCurPortraitX() => _curPosX;
    public List<PotraitImageLogic> GetLeftPotraitList() => _leftPotraitList;
    public List<PotraitImageLogic> GetRightPotraitList() => _rightPotraitList;

    public void StartDialog()
    {
        // EndDialog empties the lists while portraits are still sliding out, so leftovers are
        // looked up among the children instead.
        foreach (var portrait in GameObject.GetComponentsInChildren<PotraitImageLogic>(true))
            portrait.CloseView(false);
        _leftPotraitList.Clear();
        _rightPotraitList.Clear();
        _isJustDialog = true;
    }

    /// <summary>He waits outside until the next line.</summary>
    public void CreatePotrait(int chaId, PortraitLocation location, Action endAction, BaseViewLogic logic)
    {
        var (slots, standing) = location == PortraitLocation.LEFT ? (LeftContainer, _leftPotraitList) : (RightContainer, _rightPotraitList);
        // Somebody may have left a place in front.
        if (slots.Find(slot => !standing.Exists(portrait => portrait.Transform.Parent == slot)) is not { } free)
            Log.E("添加肖像数量超过预定值！！！ (more portraits than places)");
        else if (StoryDataManager.Instance.GetCharacterById(chaId) is { } row
            && ViewManager.Instance.ShowItem<PotraitImageLogic>(row, free.GameObject, logic) is { } shown)
            standing.Add(shown.GetComponent<PotraitImageLogic>());
    }

    /// <param name="chaId">Who speaks; -1 only lets those go who were asked to.</param>
    public void RefreshPotrait(int chaId, IPotraitItem express, int imagineID)
    {
        // Moving each slot to the first place in turn reverses their order, with left slot 0 last.
        // Refresh then puts the speaker's slot behind it.
        foreach (var slot in LeftContainer.Concat(RightContainer))
            slot.SetAsFirstSibling();
        Refresh(_leftPotraitList, PortraitLocation.LEFT, chaId, express);
        Refresh(_rightPotraitList, PortraitLocation.RIGHT, chaId, express);
        foreach (var portrait in _leftPotraitList.Concat(_rightPotraitList))
            portrait.PLayImagine(portrait.ChaId == chaId ? imagineID : -1);
        _isJustDialog = false;
    }

    public void ChangePotraitExpress(int chaId, IPotraitItem express) => Find(chaId)?.PlayAnimation(express);

    public void RemovePotrait(int chaId)
    {
        if (Find(chaId) is { } portrait)
            portrait.Active = false;
        // Active only marks him; this takes him off the list and slides him out. The last -1 also
        // sends away the thoughts of those who stay.
        RefreshPotrait(-1, null, -1);
    }

    public void EndDialog()
    {
        foreach (var side in new[] { _leftPotraitList, _rightPotraitList })
        {
            for (int i = 0; i < side.Count; i++)
            {
                side[i].Active = false;
                // The last in the list goes first: three portraits wait 0.12, 0.06 and 0 s.
                side[i].PlayOut((side.Count - 1 - i) * Stagger);
            }
            side.Clear();
        }
    }

    void Refresh(List<PotraitImageLogic> side, PortraitLocation location, int chaId, IPotraitItem express)
    {
        for (int i = 0, gone = 0; i < side.Count; i++)
        {
            var portrait = side[i];
            if (portrait.ChaId == chaId)
            {
                portrait.SetIsCurrent(true, i, location, side.Count);
                portrait.Transform.Parent.SetAsLastSibling();
                portrait.PlayAnimation(express);
                (_curLocation, _curPosX) = (location, portrait.Transform.Parent.LocalPosition.X);
                portrait.PlayIn(0);
            }
            else if (chaId != -1)
            {
                portrait.SetIsCurrent(false, i, location, side.Count);
                // On the first line the third of a side waits 2 * 0.06 + 0.35 = 0.47 s, later 0.12
                // s. Whoever is in already ignores the call.
                portrait.PlayIn(i * Stagger + (_isJustDialog ? SpeakerFirst : 0));
            }
            if (portrait.Active)
                continue;
            // Stepping back keeps the next portrait from being skipped. Only leavers count in
            // gone, so the first of them goes at once.
            side.RemoveAt(i--);
            portrait.PlayOut(gone++ * Stagger);
        }
    }

    /// <summary>
    /// Searches the left side first; null when he stands on neither.
    /// </summary>
    PotraitImageLogic Find(int chaId) => _leftPotraitList.Concat(_rightPotraitList).FirstOrDefault(portrait => portrait.ChaId == chaId);
}
