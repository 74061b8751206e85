namespace QTK;

/// <summary>Chance, colours and still poses.</summary>
public static class VantorActionExtension
{
    public static T GetRandomItem<T>(this List<T> list) => list[Rng.Shared.Next(list.Count)];

    /// <summary>An index by weight; a weight of 0 is never drawn. -1 when there is nothing to draw.</summary>
    public static int GetRandomWithPower(this IReadOnlyList<int> powers)
    {
        int all = 0;
        for (int i = 0; i < powers.Count; i++)
            all += powers[i];
        int drawn = all > 0 ? Rng.Shared.Next(all) : 0;
        for (int i = 0; i < powers.Count; i++)
        {
            if (drawn < powers[i])
                return i;
            drawn -= powers[i];
        }
        Log.E("权值范围计算错误！ (weights that can't be drawn from)");
        return -1;
    }

    public static T GetRandomWithPower<T>(this Dictionary<T, int> powersDict)
        => powersDict.Keys.ElementAt(GetRandomWithPower([.. powersDict.Values]));

    public static T SetColor<T>(this T t, float r, float g, float b, float a) where T : Graphic
    {
        t.Color = new Color(r, g, b, a);
        return t;
    }

    public static T SetAlpha<T>(this T t, float a) where T : Graphic => t.ColorAlpha(a);

    /// <summary>Puts everything into the pose that a clip has after a share of its length, and leaves it there.</summary>
    public static void ResetAnimationClip2Percent(this Animation ani, string name, float percent)
    {
        ani.Stop();
        if (ani[name] is { } clip)
            ani.Sample(name, clip.Length * percent);
    }
}
