namespace LevelMaker;

/// <summary>What a level has besides its words and its combo.</summary>
[Flags]
enum Twist
{
    None = 0,
    Collect = 1,
    HiddenWord = 2,
    GoldLetter = 4,
    Moving = 8,
    /// <summary>A second word moves, with keys of its own.</summary>
    MovingTwice = 16,
    Turning = 32,
    Cube = 64,
    Fan = 128,
    Tiles = 256,
}
