/// <summary>A map of the town and an area of it in one number.</summary>
public enum MapPartName
{
    None = 0,
    R1_Part = 10,
    OutSideHallPart = 11,
    KitchenPart = 12,
    HallPart = 13,
    LobbyPart = 14,
    SencePart = 15,
    OceanPauzzlePass = 16,
    R2_Part = 20,
    R2_Lobby = 21,
    R2_Hall = 22,
    R2_KTV = 23,
    R2_OutZuo = 24,
    R2_Play = 25,
    R2_OutYou = 26,
    R2_Sun = 27,
    R2_Beach1 = 208,
    R2_Beach2 = 209,
    R2_Beach3 = 210,
}
