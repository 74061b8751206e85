/// <summary>Sets a field and tells whether that changed anything.</summary>
public static class SetPropertyUtilityExt
{
    public static bool SetColor(ref Color currentValue, Color newValue)
    {
        // Compared before the assignment, after which the two would be equal.
        bool changes = currentValue != newValue;
        currentValue = newValue;
        return changes;
    }

    /// <summary>
    /// Compares with Equals, so a new instance that equals the old one is not taken over: the field
    /// keeps its reference and the answer is false. Null is allowed on both sides, and two nulls
    /// are no change.
    /// </summary>
    public static bool SetClass<T>(ref T currentValue, T newValue) where T : class
    {
        bool changes = !Equals(currentValue, newValue);
        if (changes)
            currentValue = newValue;
        return changes;
    }
}
