public sealed class LoginVideoData
{
    public Action endCallback;
    /// <summary>The story's name, such as "Video/video2".</summary>
    public string videoFilePath = "";
    /// <summary>A tune for it, if there is one.</summary>
    public string audioFilePath = "";
}
