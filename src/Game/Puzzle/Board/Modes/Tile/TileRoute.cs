/// <summary>A letter's way from its cell on one board to a cell of the next.</summary>
/// <param name="IsAcross">The word that gives it lies across.</param>
public sealed record TileRoute(GeneralLetter From, GeneralLetter To, bool IsAcross)
{
    /// <summary>The ways of all letters that a board gives away. One whose cells can't be found stays where it is.</summary>
    public static List<TileRoute> OutOf(int stage, GamePlayCsvData rule, GameViewLogic view)
    {
        var routes = new List<TileRoute>();
        foreach (var fill in rule.GetFillPitLetter(stage))
        {
            var pit = rule.TileWordsData[rule.TileWordsMap[fill.GetWordKey()]];
            for (int i = 0; i < fill.Letters.Count; i++)
                if (i >= pit.Letters.Count || CellOf(fill, i, view) is not { } from)
                    Log.W($"pit letter null! fill word:{fill.Word} letter:{fill.Letters[i].Letter}");
                else if (CellOf(pit, i, view) is not { } to)
                    Log.W($"pit letter null {pit.Word} letter:{pit.Letters[i].LetterIndex} target:{pit.Word}==index:");
                else if (!routes.Exists(known => known.From == from || known.To == to))
                    routes.Add(new(from, to, view.FindPlane(stage).GetPlaneLogicData().m_stage.WordLayourTab[fill.Word]));
        }
        return routes;
    }

    static GeneralLetter CellOf(TileWord word, int index, GameViewLogic view)
        => view.FindLetter(word.Stage, word.Letters[index].Letter, word.Word, word.Letters[index].LetterIndex);
}
