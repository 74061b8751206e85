using QTK;

/// <summary>A video that pays the player for watching, or else the tip that there is none.</summary>
public static class RewardVideo
{
    /// <param name="placement">The place in the game that offers it.</param>
    /// <param name="watched">Comes some ticks later; the screen that asked may be gone by then.</param>
    /// <param name="countsMiss">Remembers, for the reports, that the player wanted one and there was none.</param>
    /// <returns>False when there is none; then nobody is called.</returns>
    public static bool Show(string placement, Action watched, Action failed = null, bool countsMiss = false)
    {
        if (SDKManager.Instance.ShowRewardVdeo(placement, watched, failed))
        {
            // It has failed before anything was seen of it.
            if (!SDKManager.Instance.IsCovered)
                TellNone();
            return true;
        }
        TellNone();
        if (countsMiss)
            Player.itemDataModel.SaveSignInNoReady();
        return false;
    }

    public static void TellNone() => TipViewLogic.Show(LocalizedLang.GetUIValueByKey(LangTypeKey.Tip_NoADFill));
}
