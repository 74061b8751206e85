/// <summary>The sun rises on a new day.</summary>
public sealed class QZNewDayAction : ScreenAnimationAction
{
    const string Prefix = "Ani_OpenDay_";

    /// <summary>The English one writes its words in any language, so it serves where a language has none of its own.</summary>
    protected override string Template => Prefix + GameConst.GetLanguage(true) is var own && Assets.Has<GameObject>(own) ? own : Prefix + "en";
}
