/*
 * Shows the town's prosperity level in digit images and the way to the next level as a bar. Begin
 * comes first, as it stores the bar and listens for PLAY_ANIM_PROSPERITY. Refresh sets everything
 * at once from ProsperityLevelManager, and CheckProsperityIsOpen then decides between hidden,
 * locked and open. When points come in, OnProsperityAddAnim fills the bar, lets SwapLevel exchange
 * the digits if a level is reached, and ends in Refresh, so the manager's state has the last word.
 */
using System.Globalization;
using QTK;

/// <summary>The town's prosperity on the top bar: its level, and how far it is to the next one.</summary>
public sealed class TopBarProsperity : Component
{
    const string Digit = "ui_num_booming_";

    public Image BoomingBar, BoomingBarAdd;
    /// <summary>Holds the level's digits.</summary>
    public Transform BoomingLvNode;
    public GameObject BoomingMask, BoomingLockIcon, BoomingIconMaxBg, BoomingMaxLvImg, BoomingUpgradeEffect;
    /// <summary>Shown while the next level can be had.</summary>
    public Animation BoomingUpgradeAnim;

    /// <summary>Images of digits, used again and again.</summary>
    [NotCopied] public List<GameObject> boomingLvArr = [];

    TopUIViewLogic bar;

    static ProsperityLevelManager Prosperity => ProsperityLevelManager.Instance;

    public void Begin(TopUIViewLogic owner)
    {
        bar = owner;
        bar.AddEventListener(UserEventType.PLAY_ANIM_PROSPERITY, OnProsperityAddAnim);
    }

    public void Refresh()
    {
        int level = Prosperity.GetCurProsperityLevel();
        var next = Prosperity.GetNextProsperityLevelVo(level);
        // Without a next level the bar is full. A next level that needs less than 1 point gives 0,
        // which also avoids a division by zero. Otherwise 30 points of 120 give 0.25; the cast
        // keeps this from being a whole-number division.
        BoomingBar.FillAmount = next is null ? 1 : next.ProsperityNums < 1 ? 0 : Prosperity.GetCurProsperityNums() / (float)next.ProsperityNums;
        BoomingBarAdd.FillAmount = BoomingBar.FillAmount;
        BoomingBarAdd.Hide();
        if (next is not null)
            ShowLevel(level);
        // A level may have its points and still wait for a task.
        BoomingUpgradeAnim.SetSelfActive(Prosperity.GetProsperityCanUpLevel() > level);
        bar.Counters.CheckEnergyIsOpen();
        // False means hidden as well as locked, and in both cases the upgrade hint switched on
        // above has to go again.
        if (!CheckProsperityIsOpen())
            BoomingUpgradeAnim.SetSelfActive(false);
        else if (next is null)
        {
            // This has to follow the check, which has just switched the digits on and the emblem
            // of the top level off.
            BoomingLvNode.SetSelfActive(false);
            BoomingIconMaxBg.SetActive(true);
        }
    }

    /// <summary>Before its first level the cell is there, but locked.</summary>
    bool CheckProsperityIsOpen()
    {
        bool isShown = Player.userDataModel.GetEnergyBusinessSwitch();
        bar.BoomingNodePos.SetSelfActive(isShown);
        // A hidden cell keeps the state of its inner parts; they are set again once it is shown.
        if (!isShown)
            return false;
        bool isOpen = Prosperity.GetCurProsperityLevel() != 0 && Prosperity.JudgeProsperitySysIsOpen();
        BoomingLvNode.SetSelfActive(isOpen);
        BoomingMask.SetActive(!isOpen);
        BoomingLockIcon.SetActive(!isOpen);
        BoomingIconMaxBg.SetActive(false);
        return isOpen;
    }

    void ShowLevel(int level)
    {
        BoomingLvNode.SetSelfActive(true);
        BoomingIconMaxBg.SetActive(false);
        // Level 0 is drawn as 1. Level 12 becomes the sprites ui_num_booming_1 and
        // ui_num_booming_2, in that order.
        string digits = Math.Max(1, level).ToString(CultureInfo.InvariantCulture);
        // Images are only ever added. Going from 12 to 9 leaves two in the list, and the loop
        // below hides the second.
        while (boomingLvArr.Count < digits.Length)
        {
            var made = UserUGUILoader.loadImage().Name("BoomingLv");
            made.Transform.SetParent(BoomingLvNode, false);
            boomingLvArr.Add(made);
        }
        for (int i = 0; i < boomingLvArr.Count; i++)
        {
            boomingLvArr[i].SetActive(i < digits.Length);
            if (i >= digits.Length)
                continue;
            var image = boomingLvArr[i].GetComponent<Image>();
            image.Sprite = bar.Load<Sprite>(Digit + digits[i]);
            image.SetNativeSize();
        }
    }

    /// <summary>Points have come in: the bar fills, and may reach the next level.</summary>
    /// <param name="data">A function to call when that is over.</param>
    void OnProsperityAddAnim(int tag, object data)
    {
        var done = data as Func<bool>;
        int level = Prosperity.GetCurProsperityLevel(), reached = Prosperity.GetProsperityCanUpLevel();
        var next = Prosperity.GetNextProsperityLevelVo(level);
        float from = BoomingBar.FillAmount;
        if (Prosperity.isMaxLevel(level) && from >= 1)
            return;
        // A reached level fills the bar to the end, and so does a missing or zero requirement.
        // Otherwise the target is a share of what the next level needs: 90 of 120 gives 0.75.
        float to = reached <= level && next is { ProsperityNums: > 0 } ? Prosperity.GetUpgradedRemainProsNums() / (float)next.ProsperityNums : 1;
        BoomingUpgradeEffect.SetActive(to != from);
        BoomingBarAdd.Show();
        bar.After(0.7f, () => BoomingUpgradeEffect.SetActive(false));
        // At level 0 the cell is still locked, so it plays its preview animation and the bar does
        // not fill.
        if (Player.userDataModel.GetEnergyBusinessSwitch() && level == 0)
        {
            bar.After(0.5f, () => bar.BoomingNode.GetComponent<Animation>()?.Play("ProsperityPreView_fankui_ani"));
            return;
        }
        // The digits change while the bar is still filling, which takes 0.5 seconds.
        if (reached > level)
            bar.After(0.2f, () => SwapLevel(reached));
        // The tween starts from the fill shown now and moves both images together. The caller's
        // function runs before Refresh, so a level it changes is already taken into account there.
        var filling = Tween.To(() => BoomingBar.FillAmount, fill => BoomingBarAdd.FillAmount = BoomingBar.FillAmount = fill, to, 0.5).OnComplete(() =>
        {
            BoomingBarAdd.Hide();
            done?.Invoke();
            Refresh();
        });
        // Touches are held back only if somebody waits for the end.
        if (done is not null)
            filling.HoldTouches();
    }

    void SwapLevel(int level)
    {
        // The copy has to be taken before ShowLevel changes the digits: it shrinks with the old
        // level while the real node grows with the new one, and is destroyed when it is gone from
        // sight.
        var old = Instantiate(BoomingLvNode.GameObject, BoomingLvNode.Parent);
        old.Transform.LocalPosition = BoomingLvNode.LocalPosition;
        old.Transform.ScaleTo(0, 0.3).OnComplete(() => Destroy(old));
        bool isTop = Prosperity.isMaxLevel(level);
        if (isTop)
            BoomingLvNode.SetSelfActive(false);
        else
            ShowLevel(level);
        BoomingMaxLvImg.SetActive(isTop);
        var shown = isTop ? BoomingMaxLvImg.Transform : BoomingLvNode;
        shown.LocalScale = Vector3.Zero;
        shown.ScaleTo(1, 0.3);
    }
}
