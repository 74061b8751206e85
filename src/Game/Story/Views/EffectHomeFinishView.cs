/*
 * Captions the screenshot held by QZScreenShotEvent, then waits each frame for the first of two
 * clips to stop, plays the second, and destroys its own object after that.
 */
using QTK;

/// <summary>The story's last screenshot as the picture of a finished room. It takes itself away.</summary>
public sealed class EffectHomeFinishView : Component
{
    const string Begin = "juqing_fangjian_wancheng_begin_ani";
    const string Over = "juqing_fangjian_wancheng_over_ani";

    public Image ScreenShot;
    public Animation ani;
    public Text title;
    public string playIng = Begin;

    protected override void OnStart()
    {
        title.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.Renovation_Completed);
        if (QZScreenShotEvent.ScreenShot is { } picture)
            ScreenShot.Sprite = Sprite.Whole(picture);
        else if (QZStoryManager.Instance.isStorying)
            Log.E("pkt-没有截图数据!请检查是否截图成功->QZScreenShotEvent (no screenshot: did that cue take one?)");
    }

    protected override void OnFrame()
    {
        if (playIng.Length == 0 || ani.IsPlayingClip(playIng))
            return;
        // Begin is followed by Over, and Over by an empty string, which the check above takes as
        // the end, so nothing more is played.
        playIng = playIng == Begin ? Over : "";
        if (playIng == Over)
            ani.Play(Over);
        else
            Destroy(GameObject);
    }
}
