/// <summary>What every file of the game can say without more ado: <c>Player.itemDataModel</c>.</summary>
public static class PlayerModels
{
    public static ObjectManager Player => ObjectManager.instance;
}
