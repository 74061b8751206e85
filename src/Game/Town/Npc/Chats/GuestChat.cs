/// <summary>The way from a tap on a guest to a chat.</summary>
[StandIn]
public static class GuestChat
{
    public static void Open(int characterId, Transform actorTransform, bool hasOrdered) { }
}
