/// <summary>
/// Tells photos from characters, which are kept, saved and sent separately.
/// </summary>
public enum PhotoType { Album, Character }
