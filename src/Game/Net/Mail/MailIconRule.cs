/// <summary>
/// Ends old prize runs before asking whether any mail is due.
/// </summary>
public sealed class MailIconRule() : MainIconRule(MainUIButtonType.MailBtn_position_Right)
{
    public override bool IsOpen
    {
        get
        {
            PrizeMail.EndOldRuns();
            return Player.mailModel.HasMail();
        }
    }
}
