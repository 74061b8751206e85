/*
 * Loads a level's effects ahead of play by handing fixed lists of names to FxEffectManager.
 * PreloadLevelFx takes the common list first and adds those for challenges and for the main
 * package, which can both apply to one level.
 */
using QTK;

/// <summary>Which effects a level needs at hand.</summary>
public static class FxEffectManagerHelper
{
    /// <summary>
    /// Names go to the manager exactly as written, with their mixed capitals. They have to match
    /// what is played later, as "effect_combo_caidai_1" does in the combo bar's Celebrate.
    /// </summary>
    static readonly string[] always =
    [
        "Effect_ui_huancifangkuan_lizi", "Effect_ui_huancifangkuan_hao", "effect_ui_daoju_tishi_1", "effect_daoju_huojian_baozha",
        "effect_ui_jinbici_baoxiang_1", "Effect_ui_ewaijinbici_b", "effect_jinbici_tuowei", "effect_jinbici_ewaici_bk_1", "Effect_ui_huancifangkuan_b",
        "effect_ui_daoju_shandian_new", "effect_ewaici_chuxian", "effect_daoju_huojian_1", "Laser_1", "effect_ui_jinbici_baoxiang",
        "Effect_SettlementView_jinbi_flip", "Effect_SettlementView_jinbi", "effect_combo_caidai_1", "Effect_ui_qieyewanfa_biankuang",
        "Effect_ui_qieyewanfa_tuowei", "Effect_ui_qieyewanfa_liangbian", "Effect_ui_qieyewanfa_liangbian2", "Effect_ui_key_min", "Effect_ui_key_max",
        "Effect_ui_lock", "lock_frame_dark", "lock_frame",
    ];

    static readonly string[] inChallenges = ["effect_challengestar", "Effect_LimitStepCount_lizituowei_1"];

    static readonly string[] inMainPackage =
    [
        "effect_ui_shoujifankui", "effect_shucaishouji_fankui", "effect_shucaishouji_tuowei", "effect_caipuwancheng_lizi",
        "caipu_ani", "dagou_anim", "ui_effect_LeavesCollect", "effect_cancheshouji_tuowei",
    ];

    public static void PreloadLevelFx(ResLoader resLoader)
    {
        Preload(resLoader, always);
        // Stands apart from the lists because it passes 2 where Preload passes 1 for every name.
        FxEffectManager.Instance.PreLoadFx(resLoader, "effect_VornelRestaurant_combo_chuxian_tuowei", 2, FxEffectType.InGame);
        // The kind of level is read here and now, so it must be set before PreloadLevelFx is
        // called.
        if (GameViewLogicData.m_Instance.m_gameCsvType == GameCSVType.Challenge)
            Preload(resLoader, inChallenges);
        if (GameConst.GAME_TYPE == GameConstType.MAIN)
            Preload(resLoader, inMainPackage);
    }

    /// <summary>Effects of boards that turn, move or follow each other come with those boards.</summary>
    static void Preload(ResLoader resLoader, string[] names)
    {
        foreach (string name in names)
            FxEffectManager.Instance.PreLoadFx(resLoader, name, 1, FxEffectType.InGame);
    }
}
