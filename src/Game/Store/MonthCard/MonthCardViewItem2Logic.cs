/// <summary>A card of the second layout on the month cards' screen.</summary>
public sealed class MonthCardViewItem2Logic : MonthCardViewItemLogic;
