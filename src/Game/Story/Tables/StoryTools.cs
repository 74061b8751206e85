/// <summary>Puts names into the texts of stories.</summary>
public static class StoryTools
{
    /// <summary>The story text of a key, with the names that the player has chosen.</summary>
    public static string ParseDialogText(string text)
    {
        string told = LocalizedLang.GetStoryValueByKey(text);
        return WithNames(string.IsNullOrEmpty(told) ? text ?? "" : told);
    }

    public static string WithNames(string text)
    {
        var user = Player.userDataModel;
        return text.Replace("{USER}", user.UserName).Replace("{DOG}", user.PetName);
    }

    public static string ParseNpcDialogText(string text, string replace) => text.Replace("{NAME}", replace);
}
