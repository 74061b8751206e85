/*
 * Turns the words of the command line into one script, a screen size and a folder. Read takes the
 * words in order: options replace a value, and each other word adds to the script through Then, so
 * files, quoted scripts and views can be mixed and run as given. An unknown option, a missing or
 * unreadable value, or no script at all gives null.
 */
namespace Look;

/// <summary>What to look at, as it was asked for on the command line.</summary>
/// <param name="Folder">Where the pictures go.</param>
public sealed record Order(string Script, int Width, int Height, string Folder)
{
    public const string Help = """
        Runs the game without a window and takes pictures of it.

          ./look GameStageSettingView …  one view alone, as GameStageSettingView.png
          ./look all                     every view
          ./look 'tap Play; picture'     the game itself, by a script in quotes …
          ./look tour.look               … or from a file

          --size 1280x2272               instead of 640x1136
          --to FOLDER                    instead of artifacts/look

        tools/Look/README.md tells what a script can do.
        """;

    /// <returns>Null when it is not clear what to do.</returns>
    public static Order Read(string[] words)
    {
        var order = new Order("", 640, 1136, Path.Combine(AssetBuilder.Builder.Root, "artifacts", "look"));
        for (int i = 0; i < words.Length; i++)
        {
            // A word that is no option is tried as a file first, then as script text, and last as
            // a view.
            string word = words[i];
            if (word.StartsWith("--"))
            {
                if (++i == words.Length)
                    return null;
                if (word == "--to")
                    order = order with { Folder = words[i] };
                else if (word == "--size" && Look.Script.Size(words[i]) is var (width, height))
                    order = order with { Width = width, Height = height };
                else
                    return null;
            }
            else if (File.Exists(word))
                order = order.Then(File.ReadAllText(word));
            else if (word.AsSpan().IndexOfAny(" ;\n") >= 0 || word == "picture")
                order = order.Then(word);
            else
                order = order.Then(word == "all" ? "all" : $"view {word}");
        }
        return order.Script.Length == 0 ? null : order;
    }

    /// <summary>
    /// The line break keeps the next part from running into this one's last command.
    /// </summary>
    Order Then(string script) => this with { Script = Script + script + "\n" };
}
