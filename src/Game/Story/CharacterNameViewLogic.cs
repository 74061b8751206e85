using QTK;

/// <summary>Asks for the player's name or the dog's.</summary>
[PrefabPath("CharacterNameView")]
public class CharacterNameViewLogic : BaseViewLogic;
