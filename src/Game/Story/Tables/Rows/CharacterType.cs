/// <summary>
/// Sorts the rows of ICharacterItem, where a row that gives no kind stays Figure.
/// </summary>
public enum CharacterType { Figure = 1, Prop = 2, Animal = 3 }
