namespace Engine;

/// <summary>How a movement speeds up and slows down. Tables and templates write these numbers.</summary>
public enum Ease
{
    /// <summary>The game's usual one: <see cref="Tween.DefaultEase"/>.</summary>
    Unset = 0,
    Linear = 1,
    InSine = 2, OutSine = 3, InOutSine = 4,
    InQuad = 5, OutQuad = 6, InOutQuad = 7,
    InCubic = 8, OutCubic = 9, InOutCubic = 10,
    InQuart = 11, OutQuart = 12, InOutQuart = 13,
    InQuint = 14, OutQuint = 15, InOutQuint = 16,
    InExpo = 17, OutExpo = 18, InOutExpo = 19,
    InCirc = 20, OutCirc = 21, InOutCirc = 22,
    InElastic = 23, OutElastic = 24, InOutElastic = 25,
    InBack = 26, OutBack = 27, InOutBack = 28,
    InBounce = 29, OutBounce = 30, InOutBounce = 31,
    /// <summary>An even swing for pulses that go back and forth.</summary>
    Flash = 32, InFlash = 33, OutFlash = 34, InOutFlash = 35,
}
