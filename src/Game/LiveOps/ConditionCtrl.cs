/// <summary>Conditions of the design tables, such as a level that must be reached. No table asks for any yet.</summary>
public static class ConditionCtrl
{
    public static void Init() { }

    /// <summary>Whether a condition of the table holds. There is none.</summary>
    public static bool GetConditionById(int id) => false;

    /// <summary>Levels after which the player is led home, not on.</summary>
    public static bool IsHideNext(int level_Id) => false;
}
