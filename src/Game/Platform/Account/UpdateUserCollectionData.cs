/*
 * Holds an upload's answer, which UserManager_Android reads from JSON and logs.
 */
namespace QTK;

public sealed class UpdateUserCollectionData
{
    public bool success;
    public long timestamp;
    public string md5 = "", openId = "";
}
