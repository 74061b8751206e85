using QTK;

public sealed class UserMailVO : BaseVO
{
    public List<long> completeMail_mailIdArray = [];
    /// <summary>Mails that features have written, until they are claimed.</summary>
    public List<IMailVO> iMailVOList_Activity = [];
    /// <summary>Server mails whose claim has not reached the server: another device would pay them again.</summary>
    public List<long> unreportedClaims = [];
}
