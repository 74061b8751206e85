/*
 * Runs one download as a coroutine, writes the bytes to disk and works out the digest of the
 * written file. The setters come first, since Download takes its time limit and its report values
 * from them. HotPatchManager then compares Md5 with the manifest's digest, so null counts as a
 * failure just like a wrong one.
 */
using System.Collections;
using System.Diagnostics;

namespace QTK;

/// <summary>Fetches a file of an update. It calls back however that ends: its digest tells whether it has come.</summary>
public sealed class DownLoadAsset(string url, string fileName, string path) : DownLoadItem(url, fileName, path)
{
    const int SlowestKilobytesPerSecond = 5;
    /// <summary>A large file may take most of an hour, but not in silence.</summary>
    static readonly TimeSpan longestSilence = TimeSpan.FromSeconds(20);

    WebRequest m_WebRequest;
    int m_Version = -1;
    int m_FormType = -1;
    long startTimeStamp;

    /// <summary>Of what was written by the last try; null when nothing was.</summary>
    public string Md5 { get; private set; }

    public void setVersion(int version) => m_Version = version;
    public void setForm(int from) => m_FormType = from;
    public void setFileLength(long kilobytes) => m_FileLength = kilobytes;

    public override IEnumerator Download(Action<DownLoadItem> callback)
    {
        (m_StartDownLoad, Md5, startTimeStamp) = (true, null, UpdateReport.Now);
        Report("g_download_file_start", -1);
        // The limit is in seconds: a file of 6000 kilobytes may take 1200. The local variable
        // keeps the request within reach of the loop after Destory has cleared the field.
        var request = m_WebRequest = new WebRequest(m_Url) { Timeout = (int)(m_FileLength / SlowestKilobytesPerSecond) }.Send();
        Log.I("[DownLoadAsset] 开始下载文件【{0}】:{1} (download begins: length, address)", m_FileLength, m_Url);
        var silence = Stopwatch.StartNew();
        for (long heard = 0; !request.IsDone;)
        {
            yield return null;
            // Only new bytes restart the clock. Abort doesn't leave the loop, which still waits
            // for IsDone, so a stalled download ends on the same path as other failures.
            if (request.ReceivedBytes > heard)
            {
                heard = request.ReceivedBytes;
                silence.Restart();
            }
            else if (silence.Elapsed > longestSilence)
                request.Abort();
        }
        if (request.IsSuccess)
        {
            Report("g_download_file_finish", UpdateReport.Now - startTimeStamp);
            // Writing and hashing run beside the frames. A failed write gives null, which equals
            // no digest that the manifest check lets through.
            var saving = BackgroundWork.Run(() => UpdateFolder.Write(m_SaveFilePath, request.Data) ? MD5.BuildFileMd5(m_SaveFilePath) : null);
            while (!saving.IsCompleted)
                yield return null;
            Md5 = saving.Result;
        }
        else
            Log.I("[DownLoadAsset] Download Error{0}", request.Error);
        m_StartDownLoad = false;
        callback?.Invoke(this);
    }

    public override float GetProcess() => (int)(m_WebRequest?.Progress ?? 0);
    /// <summary>
    /// Rounds down: 1536 bytes count as 1 kilobyte. After Destory it is 0 again.
    /// </summary>
    public override long GetCurLength() => m_CurLength = (m_WebRequest?.ReceivedBytes ?? 0) / 1024;

    public override void Destory()
    {
        m_WebRequest?.Abort();
        m_WebRequest = null;
    }

    void Report(string name, long duration) => UpdateReport.Send(nameof(DownLoadAsset), name, new()
    {
        ["g_update_file_name"] = m_FileName,
        ["g_update_version"] = m_Version,
        ["g_update_from"] = m_FormType,
        ["g_update_file_size"] = (int)m_FileLength,
        ["g_update_dur"] = (int)duration,
    });
}
