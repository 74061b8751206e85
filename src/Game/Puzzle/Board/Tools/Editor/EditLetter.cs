/*
 * Makes a board cell pressable for the level editor and marks it in colour. InitLetter has to come
 * first, since it finds the images by name and keeps the callback that receives this cell at each
 * press.
 */
using QTK;

/// <summary>Lets the designer pick the cell that it lies on.</summary>
public sealed class EditLetter : EventTarget
{
    const float FlagSeconds = 3;

    static readonly Color centre = Color.Parse("#FF0000"), picked = Color.Parse("#FFEB04");

    [NotCopied] public Image LetterImg, SelectedEffect;
    [NotCopied] public GameObject Content;
    [NotCopied] public Action<EditLetter> OnSelected;

    public void InitLetter(Action<EditLetter> onSelected)
    {
        OnSelected = onSelected;
        Content = Transform.Find("Content").GameObject;
        LetterImg = Content.Transform.Find("Letter").GetComponent<Image>();
        SelectedEffect = Content.Transform.Find("EditLetter_Selected").GetComponent<Image>();
        LetterImg.RaycastTarget = true;
        // Added only where there is none, so a second InitLetter changes the callback without
        // hooking the press twice.
        if (LetterImg.GetComponent<Button>() is null)
            LetterImg.GameObject.AddComponent<Button>().Click.Add(OnClickLetter);
    }

    public void OnClickLetter() => OnSelected?.Invoke(this);

    public void SelectedLetter(bool isCenter)
    {
        SelectedEffect.Color = isCenter ? centre : picked;
        SelectedEffect.Show();
    }

    public void UnSelect(float dt) => SelectedEffect.Hide();

    public void ShowLetter(string letter)
    {
        // The sprite is loaded through the cell's own loader, so without a LetterBase on this
        // object the old picture stays.
        if (LetterImg is null || GetComponent<LetterBase>() is not { } cell)
        {
            Log.W(LetterImg is null ? "LetterImage is null!!!" : "LetterBase is null!!!");
            return;
        }
        LetterImg.Sprite = cell.resLoader.LoadSprite($"{CrossTools.GetColor()}_{GameConst.GetLanguage(false)}_{CrossTools.GetLetterSprite(letter)}");
        LetterImg.Color = Color.White;
        LetterImg.Show();
    }

    /// <summary>Warns for a while that more than one item lies here.</summary>
    public void MultipleItems()
    {
        // Borrows the centre's red; UnSelect takes it away by timer.
        SelectedLetter(true);
        Schedule(UnSelect, 0, 1, FlagSeconds);
    }
}
