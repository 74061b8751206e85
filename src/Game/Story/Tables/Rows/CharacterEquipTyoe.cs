/// <summary>
/// Tells the kinds of held thing apart; numbering starts at 1, so a row without a kind matches
/// none.
/// </summary>
public enum CharacterEquipTyoe { MODEL_NOMAL = 1, MODEL_FADE = 2, PARTICLE = 3 }
