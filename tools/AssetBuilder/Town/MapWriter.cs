using System.Xml.Linq;
using AssetBuilder.Art;
using SkiaSharp;
using static AssetBuilder.Town.Markup;

namespace AssetBuilder.Town;

/// <summary>Makes the templates of a map and of its areas, and the pictures that belong to no slot.</summary>
sealed class MapWriter(TownMap map, Output output)
{
    /// <summary>Only the tiles in view are drawn, each once and without anything under it.</summary>
    static readonly SKSize tile = new(600, 440);
    /// <summary>Tiles overlap by this many design units, so that no zoom shows a seam.</summary>
    const float Lap = 1.6f;
    const float BubbleGap = 24;

    internal void WriteLand()
    {
        var ground = new Collage().Add(map.DrawLand("ground"));
        var corners = new List<SKPoint>();
        for (float y = Ground.Land.Top; y < Ground.Land.Bottom; y += tile.Height)
            for (float x = Ground.Land.Left; x < Ground.Land.Right; x += tile.Width)
                corners.Add(new(x, y));
        var tiles = corners.Select((corner, i) => (corner, i)).AsParallel().AsOrdered().Select(item => Tile(ground, item.corner, item.i)).ToList();
        var standing = new SpriteSheet($"{map.Name}_standing").Write(map.DrawLand("standing"), output, false);
        var haunts = map.Land.All("haunt").Select(Haunt);
        var seasons = Element("object", ("name", "seasons")).With(Element("TownMap_Active"), map.Land.All("season").Select(Season).ToList());
        Element("object", ("at", Place(default)))
            .With(tiles, standing, seasons, Element("object", ("name", "ToGroundArea"), ("tag", "ToGroundArea")).With(haunts))
            .Save($"{map.Name}_land", output);
    }

    /// <summary>The dusky room stays while a story plays; the lock goes with the object that takes the taps.</summary>
    internal void WriteClosed(Area area)
    {
        var name = ClosedName(area);
        var part = (MapPartName)(map.Plan.Map * 10 + area.Id);
        var room = new SpriteSheet(name).Write([map.DrawClosed(area)], output, false);
        float u = area.Floor.Width / 2, v = area.Floor.Height / 2;
        var before = new SKPoint(0, area.LockBefore);
        Element("object").With(
            Element("object", ("name", "room"), ("at", Place(default))).With(Element("TownMapAreaTag", ("MapPartName", part)), room),
            Element("object", ("name", "lock"), ("at", Place(TownMap.MiddleOf(area) + before))).With(
                Element("SimplePolygonTouchMono", ("areaID", part), ("isChangeScalByScreen", "false")),
                Polygon([Corner(-u, -v), Corner(u, -v), Corner(u, v), Corner(-u, v)]))).Save(name, output);

        SKPoint Corner(float across, float along) => Ground.ToScreen(across, along) - before;
    }

    internal void WriteTemplates()
    {
        var whole = Element("object").With(Include($"{map.Name}_land", "land"), map.Land.All("life").Select(line => Include(line.Plain[0], line.Plain[0])));
        foreach (var area in map.Plan.Areas)
        {
            var slots = Element("object", ("name", area.Name)).With(Element("SlotMonoList"), area.Slots.Select(Anchor));
            if (!area.IsOpenFromStart)
                slots.Save($"{map.Name}_part_{area.Id}", output);
            whole.Add(area.IsOpenFromStart ? slots : Include(ClosedName(area), $"closed_{area.Name}"));
        }
        whole.Save(map.Name, output);
    }

    XElement Anchor(Slot slot)
    {
        var piece = map.PieceOf(slot);
        var (middle, height) = (piece.Middle, piece.Size.Z);
        return Element("object", ("name", slot.Name), ("at", Place(Ground.ToScreen(slot.Place)))).With(
            Element("SlotMonoData", ("slotID", slot.Id), ("cosplayImgLocalPosition", Offset(Ground.ToScreen(middle.X, middle.Y, height + BubbleGap))),
                ("cameraLocalPosition", Offset(Ground.ToScreen(middle.X, middle.Y, height / 2)))),
            SlotWriter.Wrecks(piece).Select(wreck => Include(wreck.Template, wreck.Name)));
    }

    XElement Tile(Collage ground, SKPoint corner, int number)
    {
        var name = $"{map.Name}_ground_{number}";
        using var pixels = Collage.Paint(SKRect.Create(corner, new(tile.Width + Lap, tile.Height + Lap)), SpriteSheet.Soft, ground.Draw);
        Art.Atlas.Write(name + "_atlas", [new Drawn(name, pixels, pixels.Info.Rect, SpriteSheet.Soft) { Pivot = new(0, 1) }], output);
        return Element("sprite", ("name", $"ground{number}"), ("sprite", name), ("at", Offset(corner)), ("sortingOrder", (int)Layer.Ground));
    }

    /// <summary>What stands in the streets only during a season. It has a sheet of its own, which is never unpacked at other times.</summary>
    XElement Season(Statement lines)
    {
        if (!Enum.TryParse(lines.Plain.FirstOrDefault(), out CosplayChooseType season))
            throw lines.Fault($"a season is one of: {string.Join(", ", Enum.GetNames<CosplayChooseType>())}");
        return Element("object", ("name", season), ("active", "false")).With(
            Element("ActiveEntity", ("curType", season)), new SpriteSheet($"{map.Name}_{season}").Write(map.Land.Draw(lines), output, false));
    }

    /// <summary>Where a kind of animal may be: its name, then the corners u v u v ….</summary>
    static XElement Haunt(Statement line)
    {
        var corners = Piece.Numbers(line, line.Plain.Count - 1, 1).Chunk(2).Select(corner => Ground.ToScreen(corner[0], corner[^1]));
        return Element("object", ("name", $"{line.Plain[0]}_{line.Line}")).With(Polygon(corners));
    }

    string ClosedName(Area area) => $"{map.Name}_closed_{area.Id}";

    static XElement Include(string template, string name) => Element("include", ("view", template), ("name", name));
}
