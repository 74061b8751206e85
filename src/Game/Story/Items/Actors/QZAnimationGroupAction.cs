/*
 * Looks up every id of AniIdList when the action starts and hands the character the whole list in
 * a single call. At the end he either stands still again or only has his group ended, as
 * isPlayWait says.
 */
using Newtonsoft.Json.Linq;

/// <summary>Does several actions one after another.</summary>
public sealed class QZAnimationGroupAction : CinemaActorAction
{
    const int Fitted = 2;

    public List<int> AniIdList = [];
    /// <summary>1 shuffles them.</summary>
    public int PlayType;
    public float animationTotalTime;
    public bool isPlayWait = true;
    /// <summary>2 fits them into the action's time.</summary>
    public int SpeedType;

    public override void Init(JObject data, TrackGroup group) => TakeCharacterOf(group);

    public override void Trigger(float startTimer, GameObject actor)
    {
        // With SpeedType 2, animations of 6 seconds in an action of 3 play at speed 2. Other types
        // play at 1.
        if (ChaId >= 1)
            Actor?.PlayAniGroup(AniIdList.ConvertAll(StoryDataManager.Instance.GetCharacterActionById),
                SpeedType == Fitted ? animationTotalTime / duration : 1, PlayType, static () => { }, false);
    }

    public override void End(float startTimer, GameObject actor)
    {
        if (isPlayWait)
            Actor?.PlayWait(false);
        else
            Actor?.EndAniGroup();
    }
}
