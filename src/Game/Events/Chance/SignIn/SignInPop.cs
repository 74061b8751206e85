using QTK;

public sealed class SignInPop() : MainPop(MainPopId.SIGN)
{
    public override void Open(MainPopCheckData request) => Show<SignInViewLogic>(new SingInViewData(), ViewManager.ViewLayer.POP);

    public override bool IsDue(MainPopCheckData request, MainPopType reason) => IsNewToday && SignInViewLogic.CheckPopSignIn();
}
