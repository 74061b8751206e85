/*
 * Keeps the list of due mails and shows its size. The list is read anew on TASK_MAIL_NUM_UPDATE
 * and on a press; between those, the timer event only drops mails whose time has run out, and
 * hides the icon when none is left. OnEnable and OnDisable must add and remove the same handlers.
 */
using QTK;

/// <summary>The envelope on the main screen, with the number of letters that wait.</summary>
public sealed class MailIconLogic : MainUIButtonLogic
{
    public Text mailNumTxt;

    List<IMailVO> mails = [];

    static MailModel Mails => Player.mailModel;

    public override void init()
    {
        // This is the model's own iMailVOList and not a copy, so what Count removes is gone there
        // too.
        mails = Mails.getIMailVOList(true);
        mailNumTxt.Value = mails.Count.ToString();
    }

    public void OnClickMail()
    {
        if (IsMutipleTouch())
            return;
        init();
        if (mails.Count == 0)
            TipViewLogic.Show(LocalizedLang.getString("Tip_MailTimeout"));
        else
            MailViewLogic.Show(mails);
    }

    protected override void OnEnable()
    {
        EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, Count);
        EventManager.Instance.AddEventListener(UserEventType.TASK_MAIL_NUM_UPDATE, Read);
    }

    protected override void OnDisable()
    {
        EventManager.Instance.RemoveEventListener(UserEventType.UPDATE_TIMER, Count);
        EventManager.Instance.RemoveEventListener(UserEventType.TASK_MAIL_NUM_UPDATE, Read);
    }

    void Read(int tag, object data) => init();

    void Count(int tag, object data)
    {
        if (mails.RemoveAll(static mail => mail.isTimeType() && !mail.isTimeOK()) > 0)
            mailNumTxt.Value = mails.Count.ToString();
        if (mails.Count == 0)
            GameObject.SetActive(false);
    }
}
