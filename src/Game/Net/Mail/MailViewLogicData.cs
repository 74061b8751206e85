public sealed class MailViewLogicData
{
    /// <summary>The first one is shown.</summary>
    public List<IMailVO> mailVOList = [];
    /// <summary>Where its props fly.</summary>
    public Vector3 playBtnPosition;
}
