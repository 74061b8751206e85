/// <summary>The floating number needs to know nothing before it is told to play.</summary>
public sealed class Ani_UIpiaoziData;
