using QTK;

/// <summary>Hides the town for a moment: with an iris that closes on one of its points, or with a fade.</summary>
[PrefabPath("CurtainView")]
public sealed class CurtainViewLogic : BaseViewLogic
{
    const float Open = 1500;

    /// <summary>Its material has the iris's hole.</summary>
    public Graphic black_bg;
    public Graphic curtain;
    public Text title;
    public string sliderText = "_Silder";
    [NotCopied] public Camera townCamera;

    Material iris;
    int playing;

    static QZStoryManager Manager => QZStoryManager.Instance;

    public override void OnEnter()
    {
        iris = black_bg.OwnMaterial();
        iris.SetFloat(sliderText, Open);
        iris.SetVector("_Center", Vector4.Zero);
        title.SetSelfActive(false);
        curtain.SetSelfActive(false);
        SetViewVisible(false);
    }

    /// <summary>Closes on a point of the town, shows a text and opens again.</summary>
    /// <param name="scope">The radius of the open iris.</param>
    public void PlayCurtain(float firstTime, float waitTime, float secondTime, string text, Vector3 pos, float scope, Action endCall)
    {
        iris.SetVector("_Center", new(townCamera.Exists() ? Tools.ConvertUIPosition(townCamera, pos) : Vector2.Zero, 0, 0));
        iris.SetFloat(sliderText, scope);
        title.Value = text.IsNullOrEmpty() ? "" : StoryTools.ParseDialogText(text);
        Play(new Sequence().Append(iris.FloatTo(sliderText, 0, firstTime)).AppendCallback(() => title.SetSelfActive(true)).AppendInterval(waitTime)
            .AppendCallback(() => title.SetSelfActive(false)).Append(iris.FloatTo(sliderText, scope, secondTime)), () =>
        {
            iris.SetFloat(sliderText, Open);
            endCall?.Invoke();
        });
    }

    /// <summary>Tells everyone when it is darkest, and ends a skip.</summary>
    public void PlayCurtain(CurtainType type)
    {
        curtain.SetSelfActive(true);
        curtain.Alpha = 0;
        title.SetSelfActive(false);
        var steps = new Sequence();
        if (type == CurtainType.DOFADE)
        {
            foreach (int id in Player.qzStoryModel.CharacterIDList)
                Manager.GetCharacter(id)?.SetOpa_Tween(0, 0.9f);
            Manager.Character?.ShadowFade(0, 0.9f);
            steps.AppendInterval(0.7).AppendCallback(TellMidpoint);
        }
        else
            steps.Append(curtain.FadeTo(1, 0.9)).AppendCallback(TellMidpoint).AppendInterval(0.4).Append(curtain.FadeTo(0, 0.5));
        Play(steps, () =>
        {
            Manager.SetIsSkipStroy(false);
            curtain.SetSelfActive(false);
        });
    }

    void Play(Sequence steps, Action then)
    {
        playing++;
        SetViewVisible(true);
        steps.SetTarget(this).OnComplete(() =>
        {
            SetViewVisible(--playing > 0);
            then();
        });
    }

    void TellMidpoint() => DispatchEvent(UserEventType.END_STORY_PLAY_CURTAIN, null);
}
