/*
 * Measures with SeenPiece how much of a slot's costume is visible and compares this with what a
 * press hits there, what stands in front, and how the camera moves for the picker. The tests open
 * map parts, dress slots and aim the camera with LookAt before they measure, since the points are
 * screen points of the present view.
 */
using System.Numerics;
using Look;
using QTK;

namespace Tests;

/// <summary>What is seen of the town's pieces, and whether a press means it.</summary>
public sealed class SeenTests : TownWorld
{
    [Theory, InlineData(1), InlineData(2)]
    public void A_press_means_the_piece_that_is_seen_under_it(int town)
    {
        const int presses = 60;
        const float least = 0.9f;
        GoTo(town);
        Map.OpenMapPart(Enum.GetValues<MapPartName>());
        Slots.BuildAllSlot();
        Frame.Run(1);
        var wrong = new List<string>();
        // The first row of each slot's list is passed over, and a slot without a list adds
        // nothing.
        foreach (var (slotId, anchor) in Slots.townMapPartsDic)
            foreach (var row in StoryDataManager.Instance.GetCosplayListBySlotId(slotId)?.Skip(1) ?? [])
            {
                Dress(slotId, row.id);
                LookAt(anchor.ConverLocalToWold_Camera());
                var seen = new SeenPiece(slotId, false).Points;
                // Spreads about 60 presses over the points: 600 points give a step of 10 starting
                // at 5, while fewer than 60 are all tried.
                int step = Math.Max(1, seen.Count / presses), all = 0, right = 0;
                for (int i = step / 2; i < seen.Count; i += step)
                {
                    var touched = PolygonTouchMrg.Instance.TargetAt(Eye.m_camera, seen[i]);
                    // A bird that has come down there takes a press for itself.
                    if (touched is SimplePolygonTouchMono)
                        continue;
                    all++;
                    if (touched is SlotTouchMono touch && touch.slotID == slotId)
                        right++;
                }
                // A piece without a single counted press is reported too, since 0 < 0.9 * 0 would
                // let it pass. With 60 presses, 54 hits are enough.
                if (all == 0 || right < least * all)
                    wrong.Add($"{slotId} {row.id} {row.des}: {right} of {all}");
            }
        Assert.Empty(wrong);
    }

    [Theory, InlineData(1204), InlineData(1206)]
    public void No_fence_pierces_what_stands_before_it_on_the_pavement(int place)
    {
        const int yard = 1008, garden = 1132;
        Map.OpenMapPart(MapPartName.SencePart);
        // Aimed once, because just the looks change in the loops below.
        LookAt(Slots.GetSlotFocusPos(place));
        foreach (var row in StoryDataManager.Instance.GetCosplayListBySlotId(place).Skip(1))
            for (int fence = 1; fence <= 3; fence++)
            {
                Dress(place, row.id);
                Dress(yard, fence);
                Dress(garden, fence);
                Assert.True(new SeenPiece(place, false).Seen > 0.98f, $"{row.des} before fence {fence}");
            }
    }

    /// <param name="x">Where the piece lies at first, from the middle of the picture, in world units.</param>
    [Theory]
    [InlineData(1167, 0, -3)]
    [InlineData(1041, 2.2f, -2.5f)]
    [InlineData(1024, -2.2f, 3)]
    public void A_held_piece_is_seen_while_its_look_is_chosen_and_then_one_is_back(int slotId, float x, float y)
    {
        Map.OpenMapPart(Enum.GetValues<MapPartName>());
        Dress(slotId, 1);
        // The offset is subtracted from the camera's target, so the piece appears at x and y from
        // the middle: 2.2 and -2.5 put it to the right and below.
        LookAt(Slots.GetSlotFocusPos(slotId) - new Vector3(x, y, 0));
        var before = Eye.Transform.Position;
        var points = new SeenPiece(slotId).Points;
        // Taken from the seen points, so that the press lands on a visible spot of the piece.
        var at = points[points.Count / 2];
        Input.Press(at);
        Frame.Run(0.6);
        Input.Release(at);
        Frame.Run(1.6);
        // Measured again, because the earlier points belong to the view before the picker opened.
        var piece = new SeenPiece(slotId);
        Assert.True(piece.Seen > 0.9f, $"{piece}");
        Find<CosplayChoseViewLogic>().OnClickClose();
        Frame.Run(1.2);
        Assert.True(Vector3.Distance(before, Eye.Transform.Position) < 0.01f);
    }
}
