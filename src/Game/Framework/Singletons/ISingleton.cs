namespace QTK;

public interface ISingleton
{
    /// <summary>Called once, when the one instance has been made or found.</summary>
    void OnSingletonInit();
}
