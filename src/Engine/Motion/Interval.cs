namespace Engine;

/// <summary>Lets time pass: what delayed calls are made of.</summary>
sealed class Interval(double seconds) : Tween(seconds)
{
    protected override void Show(float share, int run) { }
}
