namespace QTK;

/// <summary>A table that has to sort its rows in after it was read.</summary>
public interface IMapSerializable
{
    void InitMap();
}
