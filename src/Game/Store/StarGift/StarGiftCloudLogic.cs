/*
 * Shows a cloud with the icons of its gift type and opens the gift view on a tap. OnEnter sets the
 * data, then plays the entrance if the model calls for one in this scene, or else idles. The main
 * screen keeps one cloud and uses it again through MainUICloudResetData and PlayAni, where
 * ani_mainUIFly adds bobbing to the idle clip.
 */
using QTK;

/// <summary>A cloud that carries stars. A tap opens the star gift.</summary>
[PrefabPath("StarGiftCloud")]
public sealed class StarGiftCloudLogic : BaseViewLogic
{
    const string Entrance = "StarGiftCloud_begin", Idle = "StarGiftCloud_idle";
    const float Bob = 25, SizeAtHome = 0.8f;
    /// <summary>Moves from one turning point to the other, between a half one at either end.</summary>
    const int Bobs = 11;

    public GameObject icon_video, icon_video2, icon_iap;
    public Animation all;

    [NotCopied] public StarGiftCloudData Data;

    Tween bobbing;

    static StarGiftModel Gifts => Player.starGiftModel;

    public override void OnEnter()
    {
        MainUICloudResetData(DataOrNew<StarGiftCloudData>());
        if (Data.giftScene == StarGiftScene.StarGift_MainUI)
            all.Transform.LocalScale = new(SizeAtHome);
        bool isEntrance = Gifts.IsGiftFly(Data.giftScene);
        PlayAni(isEntrance ? CloudAniType.ani_fly : CloudAniType.ani_idle);
        // The day is written only when the entrance plays; a cloud that starts idle leaves the
        // model as it is.
        if (isEntrance)
            Gifts.SetGiftFly(Data.giftScene, TimeManager.GetTodayDayID());
    }

    public void MainUICloudResetData(StarGiftCloudData data)
    {
        Data = data;
        icon_video.SetActive(data.giftType == StarGiftType.StarGift_Video);
        icon_video2.SetActive(data.giftType == StarGiftType.StarGift_Video);
        icon_iap.SetActive(data.giftType == StarGiftType.StarGift_IAP);
    }

    /// <summary>
    /// The time matters only for ani_mainUIFly; the other kinds ignore it.
    /// </summary>
    public void PlayAni(CloudAniType aniType, float moveTime = 0)
    {
        if (aniType == CloudAniType.ani_fly)
            this.PlayClip(all, Entrance, () => all.Play(Idle));
        else
            all.Play(Idle);
        if (aniType == CloudAniType.ani_mainUIFly)
            BobFor(moveTime);
    }

    public void OnClickStar()
    {
        var gift = new StarGiftViewData { giftScene = Data.giftScene, giftType = Data.giftType };
        ViewManager.Instance.ShowView<StarGiftViewLogic>(gift, ViewManager.ViewLayer.NORMAL, true);
        // The cloud is hidden and not destroyed, so the main screen can send the same one out
        // again.
        GameObject.SetActive(false);
        if (Data.giftScene != StarGiftScene.StarGift_MainUI)
            Gifts.SetGiftFly(Data.giftScene, "");
    }

    void BobFor(float seconds)
    {
        // The path is a half move, 11 full ones and a half move, 24 halves in all. For 20 s a half
        // takes about 0.83 s and a full move about 1.67 s.
        float half = seconds / (2 * Bobs + 2);
        var moves = new Sequence().Append(MoveTo(Bob, half));
        // The first half move ends at 25, so even steps go down to -25 and odd ones up. The last
        // step, 10, ends at -25, and the closing half move returns to 0.
        for (int i = 0; i < Bobs; i++)
            moves.Append(MoveTo(i % 2 == 0 ? -Bob : Bob, 2 * half));
        // An earlier bobbing is stopped, or two tweens would pull at the same height.
        bobbing?.Kill();
        bobbing = moves.Append(MoveTo(0, half)).SetTarget(this);
    }

    Tween MoveTo(float height, float seconds) => all.Transform.LocalMoveYTo(height, seconds).SetEase(Ease.InOutSine);
}
