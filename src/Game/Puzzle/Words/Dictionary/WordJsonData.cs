/// <summary>One meaning of a word.</summary>
public sealed class WordJsonData
{
    public string partOfSpeech, attributionText, sourceDictionary, text;
}
