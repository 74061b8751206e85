/// <summary>The three days of the weekend race, and the time outside them.</summary>
public static class WeekendGoLevelSection
{
    public const int Section_pastDue = 0, Section_1 = 1, Section_2 = 2, Section_3 = 3;
}
