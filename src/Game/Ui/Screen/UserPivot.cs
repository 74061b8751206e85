namespace QTK;

/// <summary>What a widget keeps to when the stage is wider or higher than the design.</summary>
public enum UserPivot
{
    NONE,
    /// <summary>The left or lower edge.</summary>
    MIN,
    /// <summary>The right or upper edge.</summary>
    MAX,
    MID,
    /// <summary>Its share of the way across.</summary>
    PERCENT,
}
