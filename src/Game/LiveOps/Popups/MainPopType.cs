namespace QTK;

/// <summary>Why a pop-up is asked for. A forced request for another reason shows it once more.</summary>
public enum MainPopType { DEFALUT, TIME, UNLOCK_ALL }
