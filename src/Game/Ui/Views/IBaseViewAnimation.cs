/// <summary>A view that comes and goes in its own way, mostly with <see cref="MotionUITools"/>. It calls back once when it has come or gone.</summary>
public interface IBaseViewAnimation
{
    void EnterAnimation(Action onComplete);
    void ExitAnimation(Action onComplete);
}
