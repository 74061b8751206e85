using System.Globalization;
using QTK;

/// <summary>Writes a level of prosperity in its picture digits, on a row that lines them up.</summary>
public sealed class ProsperityDigits : Component
{
    const string Digit = "ui_num_booming_";

    /// <summary>The digits' images, used again and again.</summary>
    [NotCopied] public List<Image> boomingLvArr = [];

    /// <summary>Below 1 there is nothing to see.</summary>
    public void Show(int level, BaseViewLogic owner)
    {
        GameObject.SetActive(level >= 1);
        string digits = Math.Max(0, level).ToString(CultureInfo.InvariantCulture);
        while (boomingLvArr.Count < digits.Length)
        {
            var made = UserUGUILoader.loadImage().Name("BoomingLv").GetComponent<Image>();
            made.Transform.SetParent(Transform, false);
            made.RaycastTarget = false;
            boomingLvArr.Add(made);
        }
        for (int i = 0; i < boomingLvArr.Count; i++)
        {
            boomingLvArr[i].SetSelfActive(i < digits.Length);
            if (i < digits.Length)
                boomingLvArr[i].ShowSprite(owner, Digit + digits[i]);
        }
    }
}
