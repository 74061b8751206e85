/// <summary>What somebody's row makes of them.</summary>
public static class NpcRoles
{
    extension(INpcItem row)
    {
        public CharacterAiType Role => (CharacterAiType)row.occupationType;
        public bool IsGuest => row.Role == CharacterAiType.Guest;

        /// <summary>A regular, with favourite dishes that the player can treat them to.</summary>
        public bool IsSpecial => row.foodList.Count > 0;
    }
}
