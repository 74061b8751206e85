using System.Globalization;

namespace Phone;

/// <summary>Reminders. Those that fall due while the game is minimised go to the desktop's notifier.</summary>
public sealed class Notices(Handset phone) : Service(phone)
{
    const string None = "-1";

    /// <param name="DueAt">Seconds since 1970.</param>
    public readonly record struct Notice(string Tag, long DueAt, string Text);

    readonly List<Notice> waiting = [];
    string shownTag = None;

    public IReadOnlyList<Notice> Waiting => waiting;

    bool IsAllowed => Handset.Choices.AllowsNotices && Trouble != Trouble.Absent;

    /// <summary>To be called now and then while the game is out of sight, when no frames run.</summary>
    public void ShowDue()
    {
        for (int i = 0; i < waiting.Count; i++)
        {
            if (waiting[i].DueAt > WallClock.UnixSeconds)
                continue;
            var notice = waiting[i];
            waiting.RemoveAt(i--);
            if (Trouble == Trouble.Fail || !Device.Current.Notify(Handset.AppName, notice.Text))
                continue;
            // The message waits for the next frame: who comes back after a notice counts as brought by it.
            shownTag = notice.Tag;
            Answer("OnPushNoticeCallBack", notice.Tag);
        }
    }

    internal override object Call(string method, object[] arguments)
    {
        switch (method)
        {
            case "getPushStatus": return IsAllowed;
            case "getPushOpenValue": return shownTag;
            case "setPushStatus": Switch(arguments[0] is true); break;
            case "setNotice": Set(TextAt(arguments, 1), long.Parse(TextAt(arguments, 0), CultureInfo.InvariantCulture), TextAt(arguments, 2)); break;
            case "closeNotic": Withdraw(TextAt(arguments, 0)); break;
            // No notice ever comes from afar.
            case "GetFCMTokenID": return "";
            case "subscribeToTopic" or "unsubscribeFromTopic": break;
            default: throw Unknown(method);
        }
        return null;
    }

    /// <summary>Switching off keeps the permission: the game has a switch of its own.</summary>
    void Switch(bool isOn)
    {
        if (!isOn)
            waiting.Clear();
        else if (Trouble == Trouble.Fail)
            MainThread.Post(ComeBack);
        else if (!IsAllowed)
            Handset.Ask(Device.Current.CanNotify ? "Notices" : "NoNotifier", "bell", Decide);
    }

    void Decide(bool isAllowed)
    {
        Handset.Choices.AllowsNotices = isAllowed;
        Handset.Choices.Save();
        for (int i = Answers; i > 0; i--)
            MainThread.Post(ComeBack);
    }

    /// <summary>On a phone the question is the system's, and the game learns the answer by coming back to the front.</summary>
    static void ComeBack()
    {
        Frame.Pause(true, true);
        Frame.Pause(false);
    }

    void Set(string tag, long seconds, string text)
    {
        Withdraw(tag);
        if (IsAllowed)
            waiting.Add(new(tag, WallClock.UnixSeconds + seconds, text));
    }

    void Withdraw(string tag) => waiting.RemoveAll(notice => notice.Tag == tag);
}
