using System.Globalization;
using QTK;

/// <summary>A text of digits that are pictures, in a row. Its digits are used again for the next text.</summary>
/// <typeparam name="T">What draws a digit.</typeparam>
public abstract class PictureNumber<T> : BaseViewLogic where T : Component
{
    public UserBMFontDefine.FONT_TYPE fontType;
    /// <summary>The digits shown, from left to right.</summary>
    [NotCopied] public List<T> numRenderList = [];
    [NotCopied] public float width;

    readonly List<T> numberPool = [];

    /// <summary>A digit, and how wide a blank is.</summary>
    protected abstract (string Template, float Blank) Kind { get; }
    protected abstract float Gap { get; }
    protected abstract void Place(T digit, float x, int index);
    protected abstract void Paint(T digit, Color color);
    protected abstract float Draw(T digit, string spriteName);

    protected PictureNumber() => isFullScene = false;

    public override void OnEnter()
    {
        if (viewData is UserBMFontDefine.FONT_TYPE font)
            fontType = font;
    }

    public List<T> getNumRenderList() => numRenderList;

    public void setColor(Color color)
    {
        foreach (var digit in numRenderList)
            Paint(digit, color);
    }

    public void setScale(float x, float y, float z) => Transform.LocalScale = new(x, y, z);

    protected static string TextOf(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Puts the digits in a row that begins at 0.</summary>
    protected void LayOut(string text, Color color)
    {
        for (int i = numRenderList.Count - 1; i >= 0; i--)
        {
            numRenderList[i].SetSelfActive(false);
            numberPool.Add(numRenderList[i]);
        }
        numRenderList.Clear();
        width = 0;
        var font = UserBMFontDefine.font_sprites_list[(int)fontType];
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] == ' ')
                width += Kind.Blank;
            if (!font.TryGetValue(text[i], out string spriteName))
                continue;
            var digit = TakeDigit();
            float wide = Draw(digit, spriteName);
            float gap = i == 0 ? 0 : Gap;
            Paint(digit, color);
            Place(digit, width + wide / 2 + gap, i);
            width += wide + gap;
            numRenderList.Add(digit);
        }
    }

    /// <summary>Moves the whole row.</summary>
    protected void Shift(float x)
    {
        foreach (var digit in numRenderList)
            digit.Transform.LocalPosition += new Vector3(x, 0, 0);
    }

    T TakeDigit()
    {
        if (numberPool.Count == 0)
            return Instantiate(Load<GameObject>(Kind.Template), Transform).GetComponent<T>();
        var digit = numberPool[^1];
        numberPool.RemoveAt(numberPool.Count - 1);
        digit.SetSelfActive(true);
        return digit;
    }
}
