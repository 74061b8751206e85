/// <summary>The brain of a guest or of a member of the staff, and its roles.</summary>
[StandIn]
public class NpcAiBase : Component
{
    public void HideAwardBubble() { }
    public void SetAwardBubble() { }
    public void SetResidentBubble() { }

    public virtual void OnTouchDown() { }
    public virtual void OnTouchUp() { }
}

[StandIn] public sealed class NpcWaiterAi : NpcAiBase;
[StandIn] public sealed class NpcGuestAi : NpcAiBase;
[StandIn] public sealed class NpcChefAi : NpcAiBase;
[StandIn] public sealed class NpcBartenderAi : NpcAiBase;
[StandIn] public sealed class NpcReceptionistAi : NpcAiBase;
[StandIn] public sealed class NpcLobbyManagerAi : NpcAiBase;
[StandIn] public sealed class NpcPurifierAi : NpcAiBase;
