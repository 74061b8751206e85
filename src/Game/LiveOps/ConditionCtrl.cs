/// <summary>Conditions of the design tables, such as a level that must be reached. No table asks for any yet.</summary>
public static class ConditionCtrl
{
    public static void Init() { }
}
