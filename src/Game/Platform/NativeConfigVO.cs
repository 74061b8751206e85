namespace QTK;

public class NativeConfigVO : BaseVO
{
    /// <summary>Where players write to when they need help.</summary>
    public string supportMail = "";
}
