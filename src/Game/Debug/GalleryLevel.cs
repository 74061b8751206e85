/// <summary>A small level to try the look of the real one by hand: swipe over the letters.</summary>
public sealed class GalleryLevel : Component
{
    /// <summary>
    /// Each word of the level can be spelled with these letters, using none twice.
    /// </summary>
    const string Wheel = "BAKER";
    /// <summary>
    /// From one cell's corner to the next; with a Cell of 67 this leaves a gap of 7.
    /// </summary>
    const float Step = 74;
    const float Cell = 67;
    const float Reach = 124;
    /// <summary>
    /// Neighbours on the wheel lie about 146 apart, more than twice this, so a finger touches one
    /// letter at a time.
    /// </summary>
    const float Touch = 46;

    /// <summary>
    /// X and Y are the column and row of the first letter, counted from the top left. Words must
    /// agree where they cross: BAKER and RAKE share the R at (5, 0).
    /// </summary>
    static readonly (string Word, int X, int Y, bool Down)[] words =
        [("BAKER", 1, 0, false), ("BRAKE", 1, 0, true), ("RAKE", 5, 0, true), ("ARK", 3, 2, false), ("BEAR", 0, 4, false)];

    readonly Dictionary<(int, int), GalleryLetter> cells = [];
    /// <summary>
    /// In the order of their places on the wheel, which a shuffle changes.
    /// </summary>
    readonly List<GalleryLetter> letters = [];
    /// <summary>
    /// The lit letters in the order they were swiped, which is also the order of the spelling and
    /// the stroke.
    /// </summary>
    readonly List<GalleryLetter> chosen = [];
    bool isSwiping;

    public RectTransform Grid;
    public RectTransform Letters;
    public GalleryLine Stroke;
    public GameObject Word;
    public Text Spelled;
    public Slider Combo;

    protected override void OnCreate()
    {
        foreach (var (word, x, y, down) in words)
            for (int i = 0; i < word.Length; i++)
                AddCell(word[i], down ? x : x + i, down ? y + i : y);
        for (int i = 0; i < Wheel.Length; i++)
            letters.Add(Add("BoardLetter", Letters, Wheel[i], OnWheel(i)));
        // The cells must exist by now, as Fill looks them up. The delay of -1 opens them without
        // an animation.
        Fill("BAKER", -1);
        Fill("BEAR", -1);
        // As on the board, until somebody touches it.
        for (int i = 0; i < 3; i++)
            Choose(letters[i]);
        Draw(new(-20, -44));
    }

    protected override void OnFrame()
    {
        var camera = GetComponentInParent<Canvas>().Camera;
        // A swipe has to begin on the wheel, but may leave it afterwards.
        if (Input.PointerDown && camera.ScreenToLocal(Letters, Input.PointerPath[0], out var first) && Letters.Rect.Contains(first))
        {
            isSwiping = true;
            Clear();
        }
        if (!isSwiping)
            return;
        // However fast the finger is, no letter on its way is missed.
        for (int i = 0; i < Input.PointerPath.Count; i++)
            if (camera.ScreenToLocal(Letters, Input.PointerPath[i], out var finger))
                Swipe(finger);
        // Asked only after the path was followed, so letters touched in the tick of the release
        // still count.
        if (Input.PointerHeld)
            return;
        isSwiping = false;
        Finish();
    }

    public void OnClickShuffle()
    {
        // The stroke runs through the letters' positions, so it has to go before they move.
        Clear();
        for (int i = letters.Count - 1; i > 0; i--)
        {
            // The upper bound is exclusive, so i + 1 lets a letter keep its place, which an even
            // shuffle needs.
            int with = Rng.Shared.Next(i + 1);
            (letters[i], letters[with]) = (letters[with], letters[i]);
        }
        for (int i = 0; i < letters.Count; i++)
            letters[i].Transform.LocalMoveTo(new(OnWheel(i), 0), 0.3).SetEase(Ease.OutBack);
    }

    /// <summary>
    /// Opens a single closed cell. If hints have opened a whole word, swiping it later no longer
    /// raises the combo, because Fill finds nothing new.
    /// </summary>
    public void OnClickHint()
    {
        foreach (var cell in cells.Values)
            if (!cell.IsFound)
            {
                cell.Show(true, 0);
                return;
            }
    }

    void AddCell(char letter, int x, int y)
    {
        // Where words cross, the first one's cell is kept. Rows count down while the y axis points
        // up, hence the subtraction: the cell at (1, 0) has its centre 107.5 from the left edge
        // and 33.5 below the top.
        if (!cells.ContainsKey((x, y)))
            cells[(x, y)] = Add("BoardCell", Grid, letter, Grid.Rect.Min + new Vector2(x * Step + Cell / 2, Grid.Height - y * Step - Cell / 2));
    }

    static GalleryLetter Add(string view, Transform parent, char letter, Vector2 at)
    {
        var made = Views.Create(view, parent).GetComponent<GalleryLetter>();
        made.Transform.LocalPosition = new(at, 0);
        made.Write(letter);
        return made;
    }

    static Vector2 OnWheel(int index)
    {
        // Sine gives x and cosine y, so index 0 is at the top, (0, 124), and the rest follow
        // clockwise in steps of 72 degrees; index 1 is near (118, 38).
        var (sin, cos) = MathF.SinCos(index * MathF.Tau / Wheel.Length);
        return new Vector2(sin, cos) * Reach;
    }

    /// <summary>
    /// Adds a letter that is touched for the first time. Going back to the last but one takes the
    /// last off: after B, A, K, touching A leaves B, A. Other chosen letters are passed over, so
    /// none is used twice.
    /// </summary>
    void Swipe(Vector2 finger)
    {
        foreach (var letter in letters)
        {
            var at = letter.Transform.LocalPosition;
            if (Vector2.Distance(new(at.X, at.Y), finger) > Touch)
                continue;
            if (!chosen.Contains(letter))
                Choose(letter);
            else if (chosen.Count > 1 && chosen[^2] == letter)
            {
                chosen[^1].Show(false);
                chosen.RemoveAt(chosen.Count - 1);
            }
        }
        Draw(finger);
    }

    void Choose(GalleryLetter letter)
    {
        chosen.Add(letter);
        letter.Show(true);
    }

    /// <summary>
    /// The stroke joins the chosen letters and ends at the given point. With none chosen, the point
    /// is ignored and the spelled word is hidden, which is how Clear uses it.
    /// </summary>
    void Draw(Vector2 end)
    {
        Stroke.points.Clear();
        foreach (var letter in chosen)
            Stroke.points.Add(new(letter.Transform.LocalPosition.X, letter.Transform.LocalPosition.Y));
        if (chosen.Count > 0)
            Stroke.points.Add(end);
        Spelled.Value = string.Concat(chosen.Select(c => c.FoundLetter.Value));
        Word.SetActive(chosen.Count > 0);
    }

    void Finish()
    {
        // Read before Clear, which empties the spelled text. The combo grows by a fifth for each
        // new word and goes back to 0 with the one after it is full.
        if (Fill(Spelled.Value, 0))
            Combo.Value = Combo.Value >= 1 ? 0 : Combo.Value + 0.2f;
        Clear();
    }

    /// <summary>
    /// True only if the word is in the level and at least one of its cells was still closed.
    /// </summary>
    bool Fill(string wanted, double delay)
    {
        bool isNew = false;
        foreach (var (word, x, y, down) in words)
        {
            if (word != wanted)
                continue;
            for (int i = 0; i < word.Length; i++)
            {
                var cell = cells[down ? (x, y + i) : (x + i, y)];
                isNew |= !cell.IsFound;
                // Open cells are left alone but keep their turn: with a delay of 0, the fourth
                // letter appears after 0.18 seconds even if the third was open already.
                if (!cell.IsFound)
                    cell.Show(true, delay < 0 ? -1 : delay + i * 0.06);
            }
        }
        return isNew;
    }

    void Clear()
    {
        // The lights go out before the list is emptied, since the list alone knows which are lit.
        foreach (var letter in chosen)
            letter.Show(false);
        chosen.Clear();
        Draw(default);
    }
}
