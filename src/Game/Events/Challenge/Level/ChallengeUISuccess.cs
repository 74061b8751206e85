/*
 * Turns the ordinary success screen into the results of a challenge level. ShowOn is the way in:
 * it changes the screen's own title and nodes, puts a copy of the panel beside the content
 * background, has Show fill it from the same stage data, then adds a figure and schedules the
 * buttons. The delays run on the results screen through After, so medals and buttons turn up after
 * ShowOn has returned.
 */
using System.Globalization;
using QTK;

/// <summary>The score and the medals on the results of a challenge level.</summary>
public sealed class ChallengeUISuccess : Component
{
    const float ButtonsAfter = 0.9f;

    /// <summary>The rows for three medals and for four.</summary>
    public Transform MedalParent, MedalParent_red;
    public Text ChallengeScoreText;

    /// <summary>Dresses the results: medals take the place of the star, the score that of the rewards.</summary>
    public static void ShowOn(SuccessViewLogic results)
    {
        var level = GameViewLogicData.Instance.StageData;
        results.LevelLb.Value = LocalizedLang.GetUIValueByKey("challenge_complete", [level.m_mainStage.level_id.ToString(CultureInfo.InvariantCulture)]);
        results.StartIcon.Parent.SetSelfActive(false);
        results.BoxProgressNode.SetActive(false);
        // If the panel can't be loaded, score and medals are left out, but the figure and the
        // buttons still come.
        if (results.Load<GameObject>("ChallengeUI_Success") is { } panel)
            Instantiate(panel, results.ContentBg.Transform.Parent).Name("ChallengeUI").GetComponent<ChallengeUISuccess>().Show(results, level);
        if (results.Load<GameObject>(level.m_medalCount > 0 ? "challenge_success_orvia" : "challenge_shibai_orvia") is { } friend)
            ComponentUtil.CreateGameObject(friend, results.Main_p);
        else
            Log.I("挑战关 结算加载角色失败 (the challenge's results have nobody to show)");
        results.After(ButtonsAfter, () => results.ShowButtons());
    }

    void Show(SuccessViewLogic results, StageLogicData level)
    {
        ChallengeScoreText.Value = level.ChallengeScore.ToString(CultureInfo.InvariantCulture);
        // More than three entries in the medal scores make a level hard, and that picks the row
        // with the fourth medal.
        bool isHard = level.m_mainStage.GetMedalScoreConfig().Count > 3, isStepped = Player.challengeLevelModel.IsStepped;
        MedalParent.SetSelfActive(!isHard);
        MedalParent_red.SetSelfActive(isHard);
        var row = isHard ? MedalParent_red : MedalParent;
        for (int i = 0; i < row.ChildCount; i++)
        {
            var (slot, medal) = (row.GetChild(i), row.GetChild(i).GetChild(0));
            slot.GetComponent<Image>().Sprite = results.Load<Sprite>(isStepped ? "ui_challenge_new_badge_slot" : "challenge_unstar");
            medal.GetComponent<Image>().Sprite
                = results.Load<Sprite>(isStepped ? "ui_challenge_new_badge" : i < 3 ? "challenge_fillstar" : "challenge_fillstar_red");
            // Medals come 0.25 seconds apart: the first at 0.35, the third at 0.85, just ahead of
            // the buttons at 0.9. Those not won are left as the panel has them.
            if (i < level.m_medalCount)
                results.After(0.35f + 0.25f * i, () =>
                {
                    medal.SetSelfActive(true);
                    AudioManager.Instance.PlayEffect("sound_main_xingxinghuafei_2");
                });
        }
    }
}
