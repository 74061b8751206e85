/*
 * One manifest entry, whose Name completes both the address and the local path.
 */
namespace QTK;

public sealed class FileData
{
    public string Name;
    public string Md5;
    /// <summary>Kilobytes.</summary>
    public float Size;
}
