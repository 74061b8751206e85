/*
 * Builds a file's address and its place on disk from the same name, and keeps the state that a
 * subclass updates while it fetches. Here Download only waits one frame and never calls back, so a
 * subclass must override it for its caller to hear of an end.
 */
using System.Collections;

namespace QTK;

/// <summary>One file that is to be fetched into a folder.</summary>
public class DownLoadItem(string url, string fileName, string path)
{
    protected string m_Url = $"{url}/{fileName}";
    protected string m_SavePath = path;
    protected string m_FileName = fileName;
    protected string m_SaveFilePath = $"{path}/{fileName}";
    /// <summary>Whole kilobytes, like <see cref="m_CurLength"/>.</summary>
    protected long m_FileLength;
    /// <summary>
    /// Holds what GetCurLength last worked out, so it lags until that is called.
    /// </summary>
    protected long m_CurLength;
    protected bool m_StartDownLoad;

    public string Url => m_Url;
    public string SavePath => m_SavePath;
    public string FileName => m_FileName;
    public string SaveFilePath => m_SaveFilePath;
    public long FileLength => m_FileLength;
    public long CurLength => m_CurLength;
    public bool StartDownLoad => m_StartDownLoad;

    public virtual IEnumerator Download(Action<DownLoadItem> callback)
    {
        yield return null;
    }

    public virtual float GetProcess() => 0;
    public virtual long GetCurLength() => 0;
    public virtual void Destory() { }
}
