namespace LevelMaker;

/// <summary>The vocabulary has nothing left for a level. The message is a sentence for whoever runs the maker.</summary>
sealed class RanDryException(LevelPlan plan) : Exception(
    $"The words ran out at level {plan.Level}: no unused wheel of {plan.Letters} letters makes its board. Try another seed, or ease the plan.");
