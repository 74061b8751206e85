namespace QTK;

/// <summary>Something that can wait in a pool and start anew.</summary>
public interface IPoolable
{
    void OnRecycled();
    bool IsRecycled { get; set; }
}
