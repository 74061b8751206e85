/// <summary>The banner of the opening day.</summary>
public sealed class RestaurantGrandOpenView : Component
{
    [Optional] public Text title;

    protected override void OnStart() => LocalizedLang.SetUITextLocalization(title, LangTypeKey.Restaurant_Grand_Opening);
}
