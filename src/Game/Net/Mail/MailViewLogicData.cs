public sealed class MailViewLogicData
{
    /// <summary>The first one is shown.</summary>
    public List<IMailVO> mailVOList = [];
}
