/// <summary>The parts of the top bar.</summary>
public enum TopUIInfoType { MENU, COIN, MONEY, STAR, COLLECTION, SETTING, BACK, TITLE, BOOMING, ENTERTAIN, CHALLENGETICKE }
