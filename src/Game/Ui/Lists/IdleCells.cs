/// <summary>A list's cells wait out of sight for other elements.</summary>
static class IdleCells
{
    /// <summary>Ends the cell's clips and takes back what they have moved: one may have left the window in the middle of a hop.</summary>
    internal static void PutAway(this GameObject cell)
    {
        cell.SetActive(false);
        foreach (var clips in cell.GetComponentsInChildren<Animation>(true))
            clips.Rest();
    }
}
