/// <summary>The player's state, part by part.</summary>
public class ObjectManager
{
    static ObjectManager _instance = new();

    public readonly GameDataModel gameDataModel = new();
    public readonly ExchangeModel exchangeModel = new();

    static ObjectManager() => Frame.Resetting += static () => _instance = new();

    public static ObjectManager GetInstance() => _instance;
}
