using QTK;

public sealed class SignInPop() : DailyPop(MainPopId.SIGN)
{
    public override void Open(MainPopCheckData request) => Show<SignInViewLogic>(new SingInViewData(), ViewManager.ViewLayer.POP);

    protected override bool IsWaiting(MainPopCheckData request) => IsNewToday && SignInViewLogic.CheckPopSignIn();
}
