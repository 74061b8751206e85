/// <summary>The label under the player's first pot of gold.</summary>
public sealed class FirstPotCoinView : Component
{
    [Optional] public Text title;

    protected override void OnStart()
    {
        if (title.Exists())
            title.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.First_Pot_Of_Gold);
    }
}
