using System.Xml.Linq;
using AssetBuilder.Art;
using SkiaSharp;
using static AssetBuilder.Town.Markup;

namespace AssetBuilder.Town;

/// <summary>Makes all that one slot can show: wreck, scaffold, each look with its twin that pops in, and the icons.</summary>
sealed class SlotWriter(Piece piece, Output output)
{
    const float IconSide = 112, BigIconSide = 224, PopSeconds = .6f;

    readonly Slot slot = piece.Slot;

    /// <summary>The state that the game adds to the names of the front door's looks.</summary>
    string State => slot.Type == ITownSlotType.Door ? "_on" : "";

    internal static string IconOf(Slot slot, int look) => $"icon_{slot.Piece}_{look}";

    /// <summary>The templates that lie under the anchor until something clears it, and what they are called there.</summary>
    internal static IEnumerable<(string Template, string Name)> Wrecks(Piece piece)
        => piece.All("wreck").Select(wreck => wreck.Plain.FirstOrDefault()?.Trim('"'))
            .Select(name => ($"{piece.Slot.Theme}{name ?? "wreck"}", name ?? "wreck"));

    internal void Write()
    {
        var wreck = new List<XElement>();
        foreach (var (section, (template, _)) in piece.All("wreck").Zip(Wrecks(piece)))
        {
            var nodes = new SpriteSheet(template).Write(piece.Draw(section), output, false);
            Element("object").With(WaitingClip(section["cue"]?.Trim('"')), nodes).Save(template, output);
            wreck.AddRange(nodes);
        }
        Look(wreck).Save($"{slot.Theme}0{State}", output);
        if (State != "")
            WriteDoorProp(0, wreck, new SpriteSheet($"{slot.Theme}wreck_off").Write(piece.Draw(piece.All("wreck").First(), isShut: true), output, false));
        foreach (var moving in piece.All("moving"))
            Look(new SpriteSheet($"{slot.Theme}moving").Write(piece.Draw(moving), output, false)).Save($"{slot.Theme}0_0", output);
        if (piece.Looks.Count == 0)
            return;

        var scaffold = Element("object", ("name", "scaffold"))
            .With(Element("MakesRoom"), new SpriteSheet($"{slot.Theme}scaffold").Write(piece.DrawScaffold(), output, true));
        Look(slot.IsBackdrop ? [.. wreck, scaffold] : [scaffold]).Save($"{slot.Theme}scaffold", output);
        var icons = piece.Looks.SelectMany(look => WriteLook(look.Id, look.Lines)).ToList();
        foreach (var alike in icons.GroupBy(icon => icon.Pixels.Width))
            Art.Atlas.Write($"{slot.Theme}icons_{alike.Key}", alike, output);
        icons.ForEach(icon => icon.Pixels.Dispose());
    }

    /// <returns>Its icons.</returns>
    Drawn[] WriteLook(int id, Statement lines)
    {
        var parts = piece.Draw(lines);
        var nodes = WriteWithTwin(id, State, parts);
        if (State != "")
            WriteDoorProp(id, nodes, WriteWithTwin(id, "_off", piece.Draw(lines, isShut: true)));
        // A room's icon is a cut-out; furniture is never cut, only thinned out.
        var whole = new Collage().Add(slot.IsBackdrop ? parts : parts.Where(part => piece.IconCrop?.Contains(part.Pivot) ?? true));
        return [Icon(IconOf(slot, id), whole, IconSide, 2), Icon(IconOf(slot, id) + "_big", whole, BigIconSide, SpriteSheet.Sharp)];
    }

    /// <returns>Its pictures.</returns>
    List<XElement> WriteWithTwin(int id, string state, List<Part> parts)
    {
        var name = $"{slot.Theme}{id}{state}";
        var nodes = new SpriteSheet(name).Write(parts.OrderBy(part => part.Layer).ThenBy(part => part.Foot), output, true);
        Look(nodes).Save(name, output);

        // With a clip of its own on it the game would wait for that one, and not for the pop.
        var twin = Look(nodes);
        twin.Descendants().Attributes("clip").Remove();
        twin.Descendants("Animation").Remove();
        var popping = twin.Elements("sprite").Select(node => (string)node.Attribute("name")).ToList();
        twin.AddFirst(Element("buildAnim", ("transPoint", string.Join(", ", popping)), ("delayTime", Math.Min(.1f, PopSeconds / Math.Max(1, popping.Count))),
            ("moveYDis", slot.IsBackdrop ? 0 : .22f), ("aniPointAndTime", slot.IsBackdrop ? "1.02 .3, 1 .14" : "1.14 .2, .94 .14, 1 .1")));
        twin.Save($"{slot.Theme}{id}_{id}{state}", output);
        return nodes;
    }

    /// <summary>The front door as a story's prop, whose clips show one state or the other.</summary>
    void WriteDoorProp(int id, List<XElement> open, List<XElement> shut)
    {
        var prop = Element("object").With(Element("Animation").With(Element("clip", ("use", "door_stand"))),
            Element("object", ("name", "Open")).With(open.Select(static node => new XElement(node))),
            Element("object", ("name", "Shut"), ("active", "false")).With(shut.Select(static node => new XElement(node))));
        prop.Descendants("PolygonArea").Remove();
        // All of a model has one order, so a shadow lies behind by its depth.
        foreach (var shadow in prop.Descendants("sprite").Where(static node => (string)node.Attribute("name") == "shadow"))
            shadow.SetAttributeValue("at", "0 0 2");
        prop.Save($"prop_door_{id}", output);
    }

    XElement Look(List<XElement> nodes) => Element("object").With(Element("SlotTouchMono", ("slotID", slot.Id)), nodes.Select(node => new XElement(node)));

    Drawn Icon(string name, Collage whole, float side, float scale)
    {
        var crop = slot.IsBackdrop ? piece.IconCrop : null;
        var area = crop ?? Square(whole.Seen());
        var pixels = Collage.Paint(area, side * scale / area.Width, canvas =>
        {
            if (crop is not null)
                canvas.ClipRoundRect(new(area, area.Width * .14f), antialias: true);
            whole.Draw(canvas);
        });
        return new(name, pixels, pixels.Info.Rect, scale);
    }

    static SKRect Square(SKRect box)
    {
        float side = Math.Max(box.Width, box.Height);
        return SKRect.Create(box.MidX - side / 2, box.MidY - side / 2, side, side);
    }
}
