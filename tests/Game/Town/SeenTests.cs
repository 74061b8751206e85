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
        foreach (var (slotId, anchor) in Slots.townMapPartsDic)
            foreach (var row in StoryDataManager.Instance.GetCosplayListBySlotId(slotId)?.Skip(1) ?? [])
            {
                Dress(slotId, row.id);
                LookAt(anchor.ConverLocalToWold_Camera());
                var seen = new SeenPiece(slotId, false).Points;
                int step = Math.Max(1, seen.Count / presses), all = 0, right = 0;
                for (int i = step / 2; i < seen.Count; i += step, all++)
                    if (PolygonTouchMrg.Instance.TargetAt(Eye.m_camera, seen[i]) is SlotTouchMono touch && touch.slotID == slotId)
                        right++;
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
}
