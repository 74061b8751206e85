/// <summary>
/// Selects what PlayAni does: entrance and then idle, idle alone, or idle with bobbing.
/// </summary>
public enum CloudAniType { ani_fly, ani_idle, ani_mainUIFly }
