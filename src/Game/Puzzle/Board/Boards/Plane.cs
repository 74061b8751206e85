/*
 * Builds a board out of pooled cells and then answers questions about it and hands work on to its
 * helpers. Init clears what an earlier board left, takes the PlaneLogicData, makes a new set of
 * helpers bound to this board, and creates cells, items, position and play rules in that order;
 * CleanUp gives them back. Cells are looked up in two ways that have to agree: GridObject by cell
 * number, and the word list in the logic data, which gives the cell number of each letter in a
 * word. Whatever moves a letter must update both, as PutInPlace does.
 */
using QTK;

/// <summary>
/// A board: a grid of cells, the items on them, and the rules by which they fill. How it stands is kept in its <see cref="PlaneLogicData"/>.
/// </summary>
public sealed class Plane : ResBase
{
    const float CellSize = 100;

    /// <summary>Wrong words since the last right one.</summary>
    public static int ContinueErrorTimes;
    /// <summary>Wrong words since the player was last pointed to a prop.</summary>
    public static int PropContinueErrorTimes;

    /// <summary>The cells by their number, column + row × width; null where the board has a gap.</summary>
    public readonly List<GeneralLetter> GridObject = [];
    /// <summary>Items by the number of the cell on which they are found.</summary>
    public readonly Dictionary<int, List<GameLetterElement>> m_Elements = [];
    /// <summary>
    /// Filled last in Init, leaving out rules for which the factory gives null. The order counts:
    /// SetLetterAlpha stops at the first one that claims a cell.
    /// </summary>
    public readonly List<BaseGamePlay> m_GamePlayList = [];
    /// <summary>In design units.</summary>
    public Vector2 size;
    /// <summary>Below the cells: what marks places of the board itself.</summary>
    [NotCopied] public Transform Marks;
    [NotCopied] public CanvasGroup Group;

    readonly StageLogicData m_stageData = GameViewLogicData.Instance.StageData;
    Transform m_letterTrans;
    PlaneLogicData m_logicData;
    /// <summary>
    /// Middle of cell 0, the top left one, measured from the board's middle. A board of 5 × 4 cells
    /// gives (-200, 150).
    /// </summary>
    Vector3 beginVec;

    /// <summary>
    /// The counters are static and outlive a board, so a reset of the frame has to clear them as
    /// well as Init.
    /// </summary>
    static Plane() => Frame.Resetting += static () => ContinueErrorTimes = PropContinueErrorTimes = 0;

    /// <summary>
    /// The helpers exist only once Init has run and are replaced by each Init, so a reference kept
    /// from before belongs to the former set.
    /// </summary>
    public BoardFilling Filling { get; private set; }
    public BoardItems Items { get; private set; }
    public HiddenWord Hidden { get; private set; }
    public BoardCombo Combo { get; private set; }
    public ComboCoins Coins { get; private set; }
    public BoardHints Hints { get; private set; }
    public BoardCurtain Curtain { get; private set; }

    GameCsvData Row => m_logicData.StageConfig;
    /// <summary>
    /// The dictionary of the logic data itself: what is written here is seen by whoever reads
    /// WordList there.
    /// </summary>
    Dictionary<string, List<int>> Words => m_logicData.WordList;

    public int Stage() => Row.stage;
    public PlaneLogicData GetPlaneLogicData() => m_logicData;

    public override void initView() => (m_letterTrans, Marks, Group) = (Transform.Find("Letter"), Transform.Find("Marks"), GetComponent<CanvasGroup>());

    /// <param name="index">The board's place among those of its level.</param>
    public void Init(PlaneLogicData logicData, int index)
    {
        ContinueErrorTimes = PropContinueErrorTimes = 0;
        // Has to run before the helpers are replaced, because the old Coins must forget its coins.
        RecoverCells();
        m_logicData = logicData;
        (Filling, Items, Hidden, Combo, Coins, Hints, Curtain) = (new(this), new(this), new(this), new(this), new(this), new(this), new(this));
        // CreateGridLetters appends cell numbers to these lists, so lists left from an earlier
        // Init would grow to double length and point to wrong cells.
        Words.Clear();
        // Cells are written by number, not in sequence, so each place must exist beforehand.
        for (int i = 0; i < Row.width * Row.height; i++)
            GridObject.Add(null);
        // Needed before CreateGridLetters, which places its cells by way of GetGridPosition.
        beginVec = new Vector3(-(Row.width - 1), Row.height - 1, 0) * CellSize / 2;
        Group.Alpha = 1;
        // The marks start as far below as the cells of a single board do in CreateCell, so the two
        // stay aligned.
        Marks.LocalPosition = new(0, m_stageData.StageType == StageType.Single ? -BoardCurtain.BelowSight : 0, 0);
        CreateGridLetters();
        Items.CreateElements();
        Hidden.CreateAppendGoldTrap();
        ResetPosition(index);
        foreach (var rule in Row.GamePlayList)
            if (GamePlayFactory.CreateGamePlay(rule, Row, this) is { } play)
                m_GamePlayList.Add(play);
    }

    /// <summary>Makes the cells small or large enough to fill the space that boards have.</summary>
    public void Fit()
    {
        // The unscaled size also goes to the logic data, as does the scale below.
        size = m_logicData.PlaneSize = new Vector2(Row.width, Row.height) * CellSize;
        // Without a parent rectangle the board counts as its own space, which gives scale 1.
        var space = Transform.Parent is RectTransform parent ? parent.Size : size;
        // The tighter direction decides, so the whole board fits: 500 × 400 in a space of 600 ×
        // 600 gives min(1.2, 1.5) = 1.2.
        float scale = MathF.Min(space.X / size.X, space.Y / size.Y);
        Transform.LocalScale = m_logicData.LocalScale = new(scale);
    }

    /// <summary>
    /// Column is the remainder and row the quotient of the number by the width; y falls as rows go
    /// down. On a board 5 wide and 4 high, cell 7 is column 2, row 1, and lies at (0, 50).
    /// </summary>
    public Vector3 GetGridPosition(int index)
        => new(beginVec.X + index % Row.width * CellSize, beginVec.Y - index / Row.width * CellSize, 0);

    /// <summary>The cell that holds a letter of a word.</summary>
    public GeneralLetter FindLetter(string letter, int letterIndex, string word)
    {
        // The letter alone is not enough, since a word may hold it twice; its index in the word
        // tells the two apart.
        foreach (var cell in GridObject)
            if (cell is not null && cell.ConfigData.Letter == letter && cell.ConfigData.GetLetterInex(word) == letterIndex)
                return cell;
        return null;
    }

    /// <summary>
    /// Goes letter by letter through FindLetter. Letters without a cell are skipped, so the result
    /// can be shorter than the word and its positions need not be the letters' indices. A null word
    /// gives an empty list.
    /// </summary>
    public List<GeneralLetter> FindWordLetters(string word)
    {
        var cells = new List<GeneralLetter>();
        for (int i = 0; i < word?.Length; i++)
            if (FindLetter(word[i].ToString(), i, word) is { } cell)
                cells.Add(cell);
        return cells;
    }

    /// <summary>The cell of a word's letter, wherever it stands.</summary>
    public GeneralLetter CellOf(string word, int index)
        => word is not null && Words.TryGetValue(word, out var cells) && index >= 0 && index < cells.Count ? GridObject[cells[index]] : null;

    /// <summary>The number of the cell where a letter belongs.</summary>
    public int SolutionOf(GeneralLetter cell) => cell.ConfigData.RightColumn + cell.ConfigData.RightRow * Row.width;

    /// <summary>A letter that waited elsewhere belongs to its own cell from now on, for every word through it.</summary>
    public void PutInPlace(GeneralLetter cell)
    {
        // Each word through the letter must already have an entry at the letter's index, as the
        // loop below overwrites and does not add. With right column 1 and right row 2 on a board 5
        // wide, the number becomes 11.
        var config = cell.ConfigData;
        cell.Index = cell.ID = SolutionOf(cell);
        (config.Column, config.Row) = (config.RightColumn, config.RightRow);
        GridObject[cell.Index] = cell;
        // A letter where two words cross has an entry in both lists; were one left out, CellOf
        // would lead that word to the old cell.
        foreach (var (word, index) in config.WordIndexTab)
            Words[word][index] = cell.Index;
    }

    /// <summary>
    /// Builds a new list on each call, so the caller may change it freely.
    /// </summary>
    public List<string> GetUnDoneWordList() => [.. Words.Keys.Where(word => !m_logicData.GetFillWords().Contains(word))];

    /// <summary>
    /// Gives the first match, or null when the cell has no items or none of this type.
    /// </summary>
    public GameLetterElement GetCollectElement(int index, GamePlayType gpt)
        => m_Elements.GetValueOrDefault(index)?.Find(element => element.Data.GPT == gpt);

    /// <summary>Shows a cell at full strength if a found word passes through it, and that word with it.</summary>
    public void SetLetterAlpha(GeneralLetter letter)
    {
        // A play rule that returns true has settled the cell's look, and the usual rule below is
        // skipped.
        foreach (var play in m_GamePlayList)
            if (play.ResetWordAlpha(letter))
                return;
        bool isFound = false;
        foreach (string word in letter.ConfigData.WordIndexTab.Keys)
        {
            if (!m_logicData.GetFillWords().Contains(word))
                continue;
            isFound = true;
            // The found word's other cells are brought to full strength too, as they may have been
            // faded until now. A cell without a found word fades alone.
            foreach (int cell in Words[word])
                GridObject[cell]?.SetHalfAlpha(false);
        }
        if (!isFound)
            letter.SetHalfAlpha(true);
    }

    /// <summary>
    /// From here on calls are only passed to the helpers, so they need Init to have run.
    /// </summary>
    public bool FillWord(string word) => Filling.FillWord(word);
    public void FillLetter(List<GeneralLetter> letters, bool hide, bool needFly, bool needTileFill) => Filling.FillLetter(letters, hide, needFly, needTileFill);
    public List<GeneralLetter> GetEmptyLetters(int letterNum, bool findShortestWordLetter) => Hints.GetEmptyLetters(letterNum, findShortestWordLetter);
    public void CheckLastWord() => Hints.CheckLastWord();
    public GameLetterElement createElementByInfoVo(ElementInfoVo infoVo) => Items.createElementByInfoVo(infoVo);
    public void ContinueCombo() => Combo.ContinueCombo();
    public void CreatComboRewardWord() => Combo.CreatComboRewardWord();
    public void PlayChallengeScoreFly() => Combo.PlayChallengeScoreFly();
    public void OpenComboRewardBox(Vector3 srcPos, bool fly2Letter, List<GameObject> coinFx) => Coins.OpenComboRewardBox(srcPos, fly2Letter, coinFx);
    public void InitLetterByRecord() => Curtain.InitLetterByRecord();
    public void InitCommboByRecord() => Curtain.InitCommboByRecord();
    public void PlayLevelEnterAnim(Action callback) => Curtain.PlayLevelEnterAnim(callback);
    public void PlayLevelEndAnim(Action callback) => Curtain.PlayLevelEndAnim(callback);

    public void LettersFlyToPosition(float time, Vector3 target)
    {
        foreach (var cell in GridObject)
            cell?.FlyToPosition(time, target);
    }

    /// <summary>Turns the board around the middle of its fan.</summary>
    public void FanToNext(float angle, float time, bool isClock, Action<RotateAroundItem> onOver)
        => GameObject.GetOrAdd<RotateAroundItem>().BeginRotate(m_stageData.GetFanAnchor(), angle, time, isClock, onOver);

    /// <summary>Gives everything back: the next level is made of the same cells.</summary>
    public void CleanUp()
    {
        // Schedules and tweens stop first, so that none of them still moves the board or calls
        // back once its cells have been given back.
        TimeManager.Instance.ClearSchedule(this);
        GameObject.KillTweens();
        this.KillTweens();
        Destroy(GetComponent<RotateAroundItem>());
        RecoverCells();
        Transform.LocalIdentity();
        Despose();
        Recovery();
    }

    /// <summary>
    /// Runs at the start of Init as well as in CleanUp, so it must cope with an empty board, where
    /// Coins is still null. Play rules are cleaned up after the grid and the items are cleared, and
    /// can't look up cells here any more.
    /// </summary>
    void RecoverCells()
    {
        foreach (var elements in m_Elements.Values)
            foreach (var element in elements)
                element.Recovery();
        m_Elements.Clear();
        foreach (var cell in GridObject)
            cell?.Recovery();
        GridObject.Clear();
        foreach (var play in m_GamePlayList)
            play.CleanUp();
        m_GamePlayList.Clear();
        Coins?.ForgetCoins();
    }

    void CreateGridLetters()
    {
        foreach (var letter in Row.InitWordPools)
        {
            int number = letter.Column + letter.Row * Row.width;
            // The column needs its own check: on a board 5 wide, column 5 of row 0 has number 5,
            // which is within the list but is the first cell of the next row.
            if (letter.Column >= Row.width || number >= GridObject.Count)
            {
                Log.E($"GameCSVData Error: '{letter.Letter}' of {letter.GetFirstWord()} lies outside the board of stage {Row.stage}");
                return;
            }
            foreach (string word in letter.WordIndexTab.Keys)
                Words.TryAdd(word, []);
            GridObject[number] = CreateCell(letter, number);
        }
        // A second pass, because the pool need not list letters in the order of a word, while the
        // place in a word's list has to be the letter's index.
        foreach (var (word, cells) in Words)
            for (int i = 0; i < word.Length; i++)
                if (Row.FindInitWordsItem(word, i) is { } letter)
                    cells.Add(letter.Column + letter.Row * Row.width);
    }

    GeneralLetter CreateCell(LetterConfigData letter, int number)
    {
        // The cell comes from the cache and may have served before, hence the fresh view, parent
        // and transform.
        var cell = ResCacheManager.Instance.GetRes<GeneralLetter>();
        cell.initView();
        cell.Name = "GridLetter" + string.Concat(letter.WordIndexTab.Keys.Select(word => $"_{word}_{letter.Letter}"));
        (cell.ConfigData, cell.ID, cell.Index) = (letter, number, number);
        cell.Transform.SetParent(m_letterTrans, false);
        cell.Transform.LocalIdentity();
        var place = GetGridPosition(number);
        // The cells of a single board rise into sight when the play screen is ready.
        if (m_stageData.StageType == StageType.Single)
            place.Y -= BoardCurtain.BelowSight;
        cell.Transform.LocalPosition = place;
        cell.GameObject.SetActive(true);
        // No word is found yet. A recovered cell has m_isHalf false, so this call takes effect and
        // draws the square.
        cell.SetHalfAlpha(true);
        if (m_stageData.StageType == StageType.Multiple_Cube)
            cell.InitMaterial();
        return cell;
    }

    void ResetPosition(int index)
    {
        Transform.LocalIdentity();
        int count = m_stageData.GetStateCount();
        switch (m_stageData.StageType)
        {
            case StageType.Multiple_Cube:
                Transform.LocalPosition = GameConst.planPos[index];
                Transform.LocalEulerAngles = GameConst.planRot[index];
                break;
            case StageType.Multiple_Tile:
                // The last board stands at posFlag and earlier ones to its left, 1.5 widths apart:
                // of three boards, the first is 3 widths away.
                Transform.LocalPosition = GameConst.posFlag - Vector3.UnitX * (GameConst.width * (count - 1 - index) * 1.5f);
                break;
            case StageType.Multiple_Fan:
                Transform.LocalPosition = GameConst.posFlag;
                // Boards share the full circle evenly; of four, the one with index 1 is turned by
                // 90 degrees. The turn starts from posFlag, so the position is set first.
                Transform.RotateAround(m_stageData.GetFanAnchor(), Vector3.UnitZ, 360f / count * index);
                break;
            default:
                Transform.LocalPosition = GameConst.posFlag + Vector3.UnitX * (GameConst.width * index);
                break;
        }
        Fit();
    }
}
