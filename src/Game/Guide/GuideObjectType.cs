/// <summary>
/// What the name of a target is: an object's name or path, a slot's id, a word of the board, a gameplay type; the slot built last needs none.
/// </summary>
public enum GuideObjectType { UI, GameObject, Word, GamePlayType, BuildedSlot }
