/// <summary>What the asset builder made for the game: beside the program, or in a build folder above it.</summary>
public static class ContentFolder
{
    public static string Find()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
        {
            var folder = Path.Combine(at.FullName, "content");
            if (File.Exists(Path.Combine(folder, Assets.Index)))
                return folder;
        }
        throw new ContentException("the folder 'content' is missing");
    }
}
