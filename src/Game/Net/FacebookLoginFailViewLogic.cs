using QTK;

/// <summary>Says why a login elsewhere did not work. There is nowhere to log in yet.</summary>
[PrefabPath("FacebookLoginFailView")]
public class FacebookLoginFailViewLogic : BaseViewLogic;
