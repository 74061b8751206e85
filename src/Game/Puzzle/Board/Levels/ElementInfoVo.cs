/// <summary>An item on a letter of the board.</summary>
public sealed class ElementInfoVo
{
    public string BelongWord;
    /// <summary>The letter's position in the word.</summary>
    public int Index;
    /// <summary>The item.</summary>
    public int Type;
    /// <summary>How many; for challenge dishes the recipe.</summary>
    public int Count;
    /// <summary>The rule that put it there.</summary>
    public GamePlayType GPT;
    /// <summary>Where a jumping dish is going.</summary>
    public int expandParameters;

    public ElementInfoVo() { }

    public ElementInfoVo(string word, int index, int type, int count) => (BelongWord, Index, Type, Count) = (word, index, type, count);

    /// <summary>The name of the picture to show.</summary>
    public string getIconFile()
    {
        var item = StaticDataManager.instance.GetIItemVOByItemId(Type);
        if (item is null)
            return "";
        var recipe = Type == (int)EItemID.ChallengeDishes ? StaticDataManager.instance.GetICookBookVOByCookBookId(Count) : null;
        return recipe is null ? item.icon : recipe.PicName;
    }

    public string GetItemName()
    {
        var item = StaticDataManager.instance.GetIItemVOByItemId(Type);
        if (item is null)
            return "";
        var recipe = item.type == (int)EItemType.Cookbook ? StaticDataManager.instance.GetICookBookVOByCookBookId(Count) : null;
        return recipe is null ? item.name : recipe.PicName;
    }
}
