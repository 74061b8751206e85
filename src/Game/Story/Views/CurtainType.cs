/// <summary>The screen goes dark, or only the story's cast fades.</summary>
public enum CurtainType { BLACK_BG, DOFADE }
