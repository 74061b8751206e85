/// <summary>How an edited word is set free.</summary>
public class EditParam
{
    public string TriggerValue;
}
