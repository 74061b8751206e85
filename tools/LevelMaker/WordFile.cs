using AssetBuilder;

namespace LevelMaker;

/// <summary>The words under one heading of a hand-written list. "bake*" stands for all words that begin so.</summary>
sealed class WordFile
{
    readonly HashSet<string> words = [];
    readonly HashSet<string> beginnings = [];

    /// <summary>Those written out in full.</summary>
    public IReadOnlyCollection<string> Words => words;

    public bool Holds(string word)
    {
        if (words.Contains(word))
            return true;
        for (int length = 2; length <= word.Length; length++)
            if (beginnings.Contains(word[..length]))
                return true;
        return false;
    }

    /// <summary>The lists of a file by their headings; what stands before the first heading is under "".</summary>
    public static Dictionary<string, WordFile> Read(string name)
    {
        var list = new WordFile();
        var lists = new Dictionary<string, WordFile> { [""] = list };
        foreach (var line in File.ReadLines(Path.Combine(Builder.Root, "tools", "LevelMaker", "Words", name)))
        {
            if (line.StartsWith('#'))
                continue;
            if (line.StartsWith('['))
            {
                lists[line.Trim('[', ']')] = list = new();
                continue;
            }
            foreach (var word in line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                if (word.EndsWith('*'))
                    list.beginnings.Add(word[..^1]);
                else
                    list.words.Add(word);
        }
        return lists;
    }
}
