using System.Security.Cryptography;
using QTK;

/// <summary>
/// 128 random bits that open this device's game on the server: a secret, never to be logged or reported. They lie beside the save, not in it, so
/// that a player whose save is lost gets the server's copy, and a save that is passed on opens nothing.
/// </summary>
public static class DeviceId
{
    const string FileName = "device.id";
    const int Bytes = 16;

    static string known;

    static DeviceId() => Frame.Resetting += static () => known = null;

    public static string Value => known ??= Read() ?? Create();

    /// <summary>The server will not know this device again.</summary>
    public static void Forget()
    {
        File.Delete(DataFolder.File(FileName));
        known = null;
    }

    /// <summary>For secrets that are kept in the save.</summary>
    public static string Lock(string secret) => secret.IsNullOrEmpty() ? "" : XXTEA.EncryptToBase64String(secret, Convert.FromHexString(Value));

    /// <summary>Empty for what another device has locked.</summary>
    public static string Unlock(string locked) => locked.IsNullOrEmpty() ? "" : XXTEA.DecryptBase64StringToString(locked, Convert.FromHexString(Value));

    static string Read()
    {
        try
        {
            string path = DataFolder.File(FileName), text = File.Exists(path) ? File.ReadAllText(path).Trim() : "";
            return text.Length == Bytes * 2 && text.All(char.IsAsciiHexDigitLower) ? text : null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // The file may be whole: it is not replaced, and this run goes by another id.
            Log.W($"[Device] {FileName} can't be read: {fault.Message}");
            return Draw();
        }
    }

    static string Create()
    {
        string id = Draw();
        try
        {
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows())
                options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using var file = new StreamWriter(DataFolder.File(FileName), options);
            file.Write(id);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.W($"[Device] {FileName} can't be written: {fault.Message}");
        }
        return id;
    }

    static string Draw() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(Bytes));
}
