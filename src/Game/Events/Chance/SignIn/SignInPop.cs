using QTK;

public sealed class SignInPop() : MainPop(MainPopId.SIGN)
{
    public override void Open(MainPopCheckData request) => Show<SignInViewLogic>(new SingInViewData(), ViewManager.ViewLayer.POP);

    /// <summary>It comes in no other way. So a gift that was claimed while the clock was ahead doesn't keep today's away.</summary>
    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => (IsNewToday || Player.signInModel.IsClaimAhead) && SignInViewLogic.CheckPopSignIn();
}
