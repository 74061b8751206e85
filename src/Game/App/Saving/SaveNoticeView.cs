using QTK;

/// <summary>
/// Tells the player, over whatever is on the screen, what is wrong with the saved game. It is on no stack, so nothing closes or covers it,
/// and the game can be played around it.
/// </summary>
public sealed class SaveNoticeView : Component
{
    const float SavedAgainSeconds = 3;

    /// <summary>Stays for as long as saving fails.</summary>
    public GameObject Failing;
    public GameObject SavedAgain;
    /// <summary>Stays until it is answered.</summary>
    public GameObject Damage;
    public Text DamageLb;

    bool wasFailing;
    float savedAgainLeft;

    /// <summary>Null while all has been well.</summary>
    public static SaveNoticeView OpenIfNeeded()
        => GameConst.isFinishInit && (Store.IsFailing || Store.Damage != StoreDamage.None)
            ? Views.Create(nameof(SaveNoticeView), ViewManager.Instance.canvas.Transform).GetComponent<SaveNoticeView>()
            : null;

    /// <summary>Shows how things stand now.</summary>
    public void Refresh(float dt)
    {
        savedAgainLeft = Store.IsFailing ? 0 : wasFailing ? SavedAgainSeconds : savedAgainLeft - dt;
        wasFailing = Store.IsFailing;
        Failing.SetSelfActive(wasFailing);
        SavedAgain.SetSelfActive(savedAgainLeft > 0);
        Damage.SetSelfActive(Store.Damage != StoreDamage.None);
        if (Damage.ActiveSelf)
            DamageLb.Value = LocalizedLang.GetUIValueByKey(Store.Damage == StoreDamage.Lost ? "SaveLost" : "SaveRestored");
    }

    public void OnClickOk()
    {
        Store.Damage = StoreDamage.None;
        Damage.SetActive(false);
    }
}
