namespace AssetBuilder.Stories;

/// <summary>A slip in a screenplay, with the line where it stands.</summary>
sealed class PlayFault(Cue cue, string text) : Exception(text)
{
    internal void Report(Faults faults) => faults.Add(cue.File, cue.Line, null, Message);
}
