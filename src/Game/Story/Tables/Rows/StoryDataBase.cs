/// <summary>A story record that only names its kind.</summary>
public class StoryDataBase
{
    public string Type = "";
}
