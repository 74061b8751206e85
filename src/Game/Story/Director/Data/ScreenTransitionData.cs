/// <summary>The screen goes dark, shows a text and opens again somewhere else.</summary>
public sealed class ScreenTransitionData
{
    public float firstTime = 1;
    public float secondTime = 1;
    public float waitTime = 2;
    public Vector3 endPos;
    /// <summary>The text's key, and the text itself once it was looked up.</summary>
    public string desc = "";
    public float scope = 1500;
}
