/// <summary>How a value joins that two computers have changed. Maps join name by name.</summary>
enum Joining
{
    /// <summary>The further one: a level, a state, a claim. Lists join place by place; of a text the first number that differs decides.</summary>
    Higher,
    /// <summary>What came and went on either, less what both have done alike (<see cref="Deeds"/>).</summary>
    AddsUp,
    /// <summary>Whatever either has.</summary>
    Unites,
    /// <summary>The server's: whoever made it was there later.</summary>
    Later,
    /// <summary>The months of a card follow one another.</summary>
    Months,
}
