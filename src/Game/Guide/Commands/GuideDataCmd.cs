/// <summary>A line of a guide's script with data behind its colon.</summary>
public abstract class GuideDataCmd<T> : GuideCmd where T : new()
{
    public T data = new();

    public override void Init(object text)
    {
        if (text is string { Length: > 0 } json)
            data = Json.Read<T>(json);
    }
}
