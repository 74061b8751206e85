/// <summary>Joins one key of the archive to the model that it belongs to. Values come as a number, a text, or a list or map whose text is its JSON.</summary>
public interface IRespond
{
    /// <summary>The server's value replaces the model's.</summary>
    void Process(object data);

    /// <summary>This device's game counts: the model queues its own value.</summary>
    void SpecialProcess(object data);

    /// <summary>The model's whole value for a server that has none; null when there is nothing to send.</summary>
    object Toobtain();
}
