using System.Xml.Linq;

namespace Engine;

/// <summary>A component that reads what is written inside its element: clips, points, steps.</summary>
public interface IReadsElement
{
    /// <summary>Called once, after the attributes are set. What can't be read is a <see cref="FormatException"/>.</summary>
    void Read(XElement from);
}
