using Newtonsoft.Json;
using QTK;

/// <summary>What stories are played on, be they timelines or scripts: a camera over the town, the story's views and the cast.</summary>
public abstract class StoryStage<T> : Singleton<T> where T : StoryStage<T>
{
    /// <summary>How far the camera may go before a map says otherwise.</summary>
    protected static readonly Rect WholeTown = new(0, 0, 32.7f, 22);
    protected const float WidestView = 0.8f;
    static readonly Vector3 offStage = new(-20, -20, 0);

    public readonly ResLoader _resLoader = new();
    public Camera mCamera;
    public TownCamera m_townCamera;
    public StoryCamera m_storyCamera;
    public GameObject mCharacter, mEffect, mBubble, mAnimation, mStorView, mDialog, mCurtain;
    public TownViewLogic mTownView;
    public bool isStorying;
    public int curStoryId = -1;

    protected Action _storyEndCallback;

    public bool IsStorying => isStorying;
    public StoryViewLogic StoryView => ViewOn<StoryViewLogic>(mStorView);
    public CharacterViewLogic Character => ViewOn<CharacterViewLogic>(mCharacter);
    public BubbleViewLogic Bubble => ViewOn<BubbleViewLogic>(mBubble);
    public AnimationViewLogic Animation => ViewOn<AnimationViewLogic>(mAnimation);
    public CurtainViewLogic Curtain => ViewOn<CurtainViewLogic>(mCurtain);
    public DialogViewLogic Dialog => ViewOn<DialogViewLogic>(mDialog);
    public EffectViewLogic Effect => ViewOn<EffectViewLogic>(mEffect);
    public TownViewLogic TownView => mTownView;

    protected static CharacterModel Characters => Player.characterModel;

    public StoryCamera GetStoryCamera() => m_storyCamera;
    public TownCamera GetTownCamera() => m_townCamera;
    public Camera GetCameraSelf() => mCamera;

    public void SetTownView(TownViewLogic town)
    {
        mTownView = town;
        adjustMapSize();
    }

    /// <param name="chaName">Tells props of one kind apart.</param>
    /// <returns>Null when he is not in the town.</returns>
    public CharacterBase GetCharacter(int chaId, string chaName = "")
        => Character?.GetCharacterById(chaId, chaName) is { } found && found.Exists() ? found : null;

    public TActor CreateCharacter<TActor>(int chaId, Vector3 point, float angle, string chaName = "") where TActor : CharacterBase, new()
        => Character?.CreateCharacter<TActor>(chaId, point, angle, chaName);

    public void CreateBubble(int chaId, string textKey, bool isLeft, float time) => GetCharacter(chaId)?.SayBubble(textKey, isLeft, time, true);
    public void AddCharacterAI(int chaId, string aiId) => _addCharacterAI(GetCharacter(chaId), aiId, false);

    public void ShowEffect(int effectId, Vector2 pos) => Effect?.CreateEffect($"{effectId}", pos);
    public void ShowEffect(string effectName, Vector3 pos, Vector3 effectAngle) => Effect?.CreateEffect(effectName, pos, effectAngle);
    public void RemoveEffec(int effectId) => Effect?.RemoveEffect(effectId);
    public void PlayAnimation(string path, Action endAction) => Animation?.PlayAnimation(path, endAction);

    /// <summary>Without a command, or with a slot that is not shown, whoever waits here goes on at once.</summary>
    public void TestPlaySlotCmd(FennowSlotTestData data, Action endCall)
    {
        if (data.slotActionId > 0 && TownSlotManager.Instance.GetSlotTransformBySlotID(data.slotId) is not null)
            TownSlotManager.Instance.PlaySlotCmdPair(data.slotId, new() { actionCmd = (SlotAtionCmd)data.slotActionId, key = data.slotCmd }, endCall);
        else
            endCall();
    }

    /// <summary>Lets the character of the author's scratch file stroll.</summary>
    public void TestChaAI()
    {
        string text = StoryScratch.ReadStroll();
        Log.I("chaai:" + text);
        if (text.IsNotNullAndEmpty() && ReadStroll(text) is { } stroll)
            CreateCharacter<Character>(stroll.ChaID, Vector3.Zero, 180)?.AddAI(CharacterAiType.Story, stroll);
    }

    protected void CreateCamera()
    {
        m_townCamera = TownCamera.Create();
        mCamera = m_townCamera.m_camera;
        m_storyCamera = m_townCamera.GameObject.AddComponent<StoryCamera>();
        m_storyCamera._fennowCamera = m_townCamera;
    }

    /// <summary>Those that are open stay: the town opens anew after the server has replaced the player's state.</summary>
    protected void OpenViews(ViewManager.ViewLayer curtainLayer)
    {
        Open<CharacterViewLogic>(ref mCharacter, ViewManager.ViewLayer.GAME);
        Open<EffectViewLogic>(ref mEffect, ViewManager.ViewLayer.GAME);
        Open<BubbleViewLogic>(ref mBubble, ViewManager.ViewLayer.NORMAL);
        // Bubbles belong to the town, under the first screen too.
        mBubble?.Transform.SetAsFirstSibling();
        Open<AnimationViewLogic>(ref mAnimation, ViewManager.ViewLayer.DIALOG);
        Open<StoryViewLogic>(ref mStorView, ViewManager.ViewLayer.DIALOG);
        Open<DialogViewLogic>(ref mDialog, ViewManager.ViewLayer.DIALOG);
        Open<CurtainViewLogic>(ref mCurtain, curtainLayer);
        if (StoryView is { } bars)
            bars.dialogView = Dialog;
        if (Curtain is { } curtain)
            curtain.townCamera = mCamera;
    }

    protected static void Open<TView>(ref GameObject view, ViewManager.ViewLayer layer) where TView : BaseViewLogic
    {
        if (!view.Exists())
            view = ViewManager.Instance.ShowView<TView>(null, layer, false);
    }

    protected static TView ViewOn<TView>(GameObject view) where TView : class => view.Exists() ? view.GetComponent<TView>() : null;

    /// <summary>Brings back everybody who was in the town when the player left.</summary>
    /// <returns>Their ids.</returns>
    protected List<int> CreateStoredCharacters()
    {
        var created = new List<int>();
        foreach (var row in StoryDataManager.Instance.GetCharacterList())
        {
            if (Characters.GetChaVOById(row.id) is not { isShowing: true } record)
                continue;
            var (place, aiId) = (record.chaPos, record.aiId);
            if (CreateCharacter<Character>(row.id, offStage, 180) is not { } character)
                continue;
            created.Add(row.id);
            if (_addCharacterAI(character, aiId, true))
                continue;
            character.SetPosition(place);
            character.SetAngle(place.Z);
        }
        return created;
    }

    /// <param name="isInit">Also puts him on one of the points of his stroll.</param>
    /// <returns>Whether there is such a stroll, with points.</returns>
    protected bool _addCharacterAI(CharacterBase character, string aiId, bool isInit)
    {
        if (character is null || StrollFor(aiId) is not { } name || _resLoader.LoadSync<TextAsset>(name) is not { } file
            || ReadStroll(file.Text) is not { } stroll)
            return false;
        character.RemoveAI();
        if (stroll.Points.Count == 0)
            return false;
        if (isInit)
            character.SetPosition(stroll.Points[Rng.Shared.Next(stroll.Points.Count)].Point);
        character.AddAI(CharacterAiType.Story, stroll);
        return true;
    }

    /// <summary>Takes the caller's callback away, so that nothing calls it a second time.</summary>
    protected Action TakeEndCallback()
    {
        var callback = _storyEndCallback;
        _storyEndCallback = null;
        return callback;
    }

    protected void SetCameraTouch(bool isOn)
    {
        if (!m_townCamera.Exists())
            return;
        if (isOn)
            m_townCamera.ReleaseTouches(this);
        else
            m_townCamera.HoldTouches(this);
    }

    void adjustMapSize()
    {
        if (!mTownView.Exists() || !m_townCamera.Exists())
            return;
        foreach (var map in mTownView.Transform)
        {
            if (map.Find("TownBackground")?.GetComponent<SpriteRenderer>()?.Sprite is not { } ground)
                continue;
            m_townCamera.SetMoveRect(new Rect(Vector2.Zero, ground.Size / ground.PixelsPerUnit), WidestView);
            return;
        }
    }

    /// <summary>A save remembers "story_sign_Dog_2". After that story was written anew, the last stroll that it has for him does as well.</summary>
    /// <returns>Null when there is none.</returns>
    static string StrollFor(string aiId)
    {
        if (aiId.IsNullOrEmpty())
            return null;
        if (Assets.Has<TextAsset>(aiId))
            return aiId;
        string story = aiId[..(aiId.LastIndexOf('_') + 1)];
        return Assets.Entries.LastOrDefault(entry => entry.Kind == "text" && story.Length > 0
            && entry.Name.StartsWith(story, StringComparison.OrdinalIgnoreCase) && int.TryParse(entry.Name[story.Length..], out _))?.Name;
    }

    static CharacterActionVo ReadStroll(string text)
    {
        try
        {
            return RecordJson.Read<CharacterActionVo>(text);
        }
        catch (JsonException fault)
        {
            Log.E("[Story] a stroll can't be read: " + fault.Message);
            return null;
        }
    }
}
