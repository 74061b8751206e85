/// <summary>What an animal is doing. Those that can't fly walk or swim in <see cref="fly_Blend"/>.</summary>
public enum AnimState { idle_default, idle_Blend, fly_begin, fly_Blend, fly_over }
