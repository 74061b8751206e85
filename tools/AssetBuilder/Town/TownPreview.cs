/*
 * Paints previews as PNG bytes without writing any asset. All maps are read once, when the object
 * is made, so later edits to the sources show only in a new one. Pieces lays out cells in rows;
 * Map puts every slot's parts at its place on the screen and picks the part of the town to show.
 * Both hand a drawing callback to Png, which chooses the scale.
 */
using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>Pictures of pieces and maps, straight from their files, for whoever draws them.</summary>
public sealed class TownPreview
{
    const float RowWidth = 2000, Gap = 16;
    static readonly SKColor paper = new(0xFFF2D9B0);

    readonly List<TownMap> maps = TownMap.ReadAll(Builder.ListSources());

    /// <summary>A row for each piece: wreck, looks and scaffold side by side.</summary>
    public byte[] Pieces(IEnumerable<string> names)
    {
        var cells = new List<(Collage Picture, SKPoint At)>();
        var next = new SKPoint(Gap, Gap);
        float bottom = 0, right = 0;
        foreach (var piece in names.Select(Find))
        {
            var looks = piece.Looks.Select(look => piece.Draw(look.Lines)).Prepend(piece.DrawWreck()).Concat(piece.All("moving").Select(s => piece.Draw(s)));
            var row = (piece.Slot.IsBackdrop ? looks : looks.Append(piece.DrawScaffold())).Select(parts => new Collage().Add(parts)).ToList();
            // One box around all states of the piece serves every cell, so wreck, looks and
            // scaffold stay aligned with each other and can be compared.
            var box = row.Select(cell => cell.Seen()).Aggregate(SKRect.Union);
            foreach (var cell in row)
            {
                // A row breaks beyond 2800 units. The first cell of a line stays where it is,
                // however wide, as a break would gain it nothing.
                if (next.X > Gap && next.X + box.Width > RowWidth * 1.4f)
                    next = new(Gap, bottom);
                // Subtracting the box's corner moves its top left to the cursor: with a box that
                // starts at -100 and a cursor at 16, the cell is shifted by 116.
                cells.Add((cell, next - box.Location));
                next.X += box.Width + Gap;
                (bottom, right) = (Math.Max(bottom, next.Y + box.Height + Gap), Math.Max(right, next.X));
            }
            next = new(Gap, bottom);
        }
        return Png(SKRect.Create(right, bottom), canvas =>
        {
            foreach (var (picture, at) in cells)
                using (new SKAutoCanvasRestore(canvas))
                {
                    canvas.Translate(at);
                    picture.Draw(canvas);
                }
        });
    }

    /// <param name="look">A costume's number, "wreck", "scaffold", or "closed" for the first morning.</param>
    /// <param name="extras">An area or a piece to look at closely; "ways" and "people" to draw those in.</param>
    public byte[] Map(int number, string look, IReadOnlyCollection<string> extras)
    {
        var map = maps.Find(map => map.Plan.Map == number) ?? throw new InvalidDataException($"there is no map {number}");
        // Two collages, so that all of the ground is painted before anything that stands on it.
        var (ground, town) = (new Collage().Add(map.DrawLand("ground")), new Collage().Add(map.DrawLand("standing")));
        foreach (var area in map.Plan.Areas)
            if (look == "closed" && !area.IsOpenFromStart)
                town.Add([map.DrawClosed(area)]);
            else
                foreach (var slot in area.Slots)
                    town.Add(Dress(map.PieceOf(slot), look), Ground.ToScreen(slot.Place));
        if (extras.Contains("people"))
            foreach (var point in map.Plan.Places.Values.Where(point => point.Facing > 0 && (point.Group == 0 || point.Slot > 0)))
                town.Add(map.Land.Draw(Statement.Read("", $"person: dummy {(point.Slot > 0 ? 1 : 0)}")[0]), Ground.ToScreen(point.Place));
        // The first extra that is neither "ways" nor "people" names the view; further ones are
        // ignored.
        return Png(View(map, extras.FirstOrDefault(word => word is not ("ways" or "people"))), canvas =>
        {
            ground.Draw(canvas);
            town.Draw(canvas);
            if (extras.Contains("ways"))
                canvas.DrawPicture(Ways(map.Plan).Picture);
        });
    }

    /// <summary>
    /// Words that are no number, such as "wreck" or "closed", and 0 all give the wreck, as does
    /// "scaffold" for a piece without looks. A number that the piece lacks falls back to look 1 if
    /// its slot has a day above 0; otherwise nothing is drawn.
    /// </summary>
    static List<Part> Dress(Piece piece, string look)
    {
        if (look == "scaffold" && piece.Looks.Count > 0)
            return [.. piece.Slot.IsBackdrop ? piece.DrawWreck() : [], .. piece.DrawScaffold()];
        if (!int.TryParse(look, out int id) || id == 0)
            return piece.DrawWreck();
        // An event's look is seen in the town as it was first built.
        var lines = piece.Looks.Find(own => own.Id == id).Lines ?? piece.Looks.Find(own => own.Id == 1 && piece.Slot.Day > 0).Lines;
        return lines is null ? [] : piece.Draw(lines);
    }

    SKRect View(TownMap map, string name)
    {
        if (name is null)
            return Ground.Land;
        // The floor is in ground units, and its corners are turned into screen units here: x is
        // the difference of the two, y half their sum. A floor from 0,0 to 400,300 spans -300 to
        // 400 across and 0 to 350 down, before the margins that leave room for walls.
        if (map.Plan.Areas.Find(area => area.Name == name) is { Floor: var floor })
            return new(floor.Left - floor.Bottom - 90, (floor.Left + floor.Top) / 2 - 220,
                floor.Right - floor.Top + 90, (floor.Right + floor.Bottom) / 2 + 110);
        var piece = Find(name);
        var middle = Ground.ToScreen(piece.Slot.Place + piece.Middle);
        return SKRect.Create(middle.X - 420, middle.Y - 380, 840, 660);
    }

    /// <summary>
    /// Leaves out places that bear a slot's name, and links to them. Links are thick where both
    /// ends have an id above 0, and such points are red, others yellow.
    /// </summary>
    static Part Ways(TownPlan plan)
    {
        var pen = new Pen();
        var places = plan.Places.Values.Where(point => plan.SlotId(point.Name) == 0).ToList();
        foreach (var point in places)
            foreach (var next in point.Next.Where(places.Contains))
                pen.Line(Sums.Outline([Ground.ToScreen(point.Place), Ground.ToScreen(next.Place)], ""), SKColors.Navy, point.Id > 0 && next.Id > 0 ? 3 : 1);
        foreach (var point in places)
        {
            var at = Ground.ToScreen(point.Place);
            pen.Oval(at.X, at.Y, 6, 4, point.Id > 0 ? SKColors.Red : SKColors.Yellow, SKColors.Gray);
            if (point.Group == 0 && !point.Name.EndsWith("_step", StringComparison.Ordinal))
                pen.Text(at.X, at.Y - 7, point.Name, 13, null, SKColors.Navy);
        }
        return pen.Part;
    }

    Piece Find(string name)
        => maps.SelectMany(map => map.Pieces).FirstOrDefault(piece => piece.Name == name) ?? throw new InvalidDataException($"no slot shows a piece '{name}'");

    static byte[] Png(SKRect area, Action<SKCanvas> draw)
    {
        // At most 2 pixels for a unit and 2000 pixels across: a view 840 wide comes out at 1680,
        // one 4000 wide is halved.
        using var pixels = Collage.Paint(area, Math.Min(2, RowWidth / area.Width), canvas =>
        {
            canvas.Clear(paper);
            draw(canvas);
        });
        using var png = pixels.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
