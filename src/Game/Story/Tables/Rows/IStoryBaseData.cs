/// <summary>A row of the tables that the stories and the living town share.</summary>
public class IStoryBaseData
{
    public int id;
}
