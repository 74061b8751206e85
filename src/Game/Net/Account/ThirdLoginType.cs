/// <summary>Which of the phone's two ways of signing in an account came by.</summary>
public enum ThirdLoginType { Facebook, AppleId }
