using System.Numerics;

namespace Engine;

/// <summary>Something that sets places or sizes from what an object holds. It works again whenever that has changed.</summary>
public abstract class LayoutPart : Component, INeedsRect
{
    int known;

    protected override void OnEnable()
    {
        known = 0;
        Layout.Active.Add(this);
    }

    protected override void OnDisable() => Layout.Active.Remove(this);

    /// <summary>Whether nothing that it depends on is different from the last time.</summary>
    internal bool IsSettled => known == State();

    internal void Remember() => known = State();

    int State()
    {
        var state = new LayoutState();
        Note(ref state);
        return state.Value;
    }

    /// <summary>Notes down all that its work depends on. Called every tick: it must be cheap.</summary>
    internal abstract void Note(ref LayoutState state);

    internal abstract void Arrange(int axis);
}

/// <summary>Many numbers in one that is different when one of them is.</summary>
struct LayoutState
{
    internal int Value { get; private set; }

    internal void Add(int number) => Value = (int)((uint)Value * 16777619 ^ (uint)number) + 1;
    internal void Add(float number) => Add(BitConverter.SingleToInt32Bits(number));

    internal void Add(Vector2 numbers)
    {
        Add(numbers.X);
        Add(numbers.Y);
    }
}
