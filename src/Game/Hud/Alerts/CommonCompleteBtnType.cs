/// <summary>
/// Chooses the button picture in CommonCompleteViewLogic; OK is zero, so showLevelOver gets it
/// without setting btnType.
/// </summary>
public enum CommonCompleteBtnType { OK, PLAY }
