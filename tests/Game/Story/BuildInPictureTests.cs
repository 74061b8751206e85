using System.Numerics;
using AssetBuilder;
using AssetBuilder.Town;
using Look;
using QTK;

namespace Tests;

/// <summary>
/// What a story builds is in the picture and free to be seen: in each look, while the player chooses, and for a moment afterwards. Then the camera
/// glides on. Pictures of what isn't seen go to artifacts/stories.
/// </summary>
public sealed class BuildInPictureTests : StoryWorld
{
    const float Inside = 0.9f, Seen = 0.75f;
    /// <summary>
    /// A wall or a floor is too large for the picture. But most of it is there, or of the part that its icon shows as much as a table with two
    /// chairs, in square units of the screen.
    /// </summary>
    const float Most = 0.6f, LikeATable = 16000;
    /// <summary>The picker has slid in; or out, and the story has not gone on yet.</summary>
    const double PickerStands = 1.2, PickerHasGone = 1.1;
    const double TryOn = 0.2, LongestPause = 8;
    /// <summary>So many pixels a frame the camera may get faster or slower: it glides.</summary>
    const float Jolt = 8;
    const float Hurry = 4;
    const int FirstTrial = 9000;

    readonly List<TownMap> maps = TownMap.ReadAll(Builder.ListSources());
    readonly Film film = new(Path.Combine(Builder.Root, "artifacts", "stories"));
    readonly List<string> hidden = [];

    static CosplayChoseViewLogic Picker => Find<CosplayChoseViewLogic>();

    [Fact]
    public void Every_build_is_seen_while_its_look_is_chosen_and_when_it_stands_and_the_camera_glides_on()
    {
        var stories = StaticDataManager.instance.storyMap.list.FindAll(static row => row.id < FirstTrial
            && Assets.Load<TextAsset>(row.filePath).Text.Contains(nameof(QZPlayBuildActionEvent)));
        Assert.NotEmpty(stories);
        stories.ForEach(Watch);
        Assert.True(hidden.Count == 0, string.Join('\n', hidden));
    }

    void Watch(IStoryItem story)
    {
        Frame.Reset();
        StoryMain.Open();
        Frame.Run(0.1);
        StoryRehearsal.Play(story, null);
        Clock.Scale = Hurry;
        for (int tick = 0; Picker is null; tick++)
        {
            Assert.True(tick < 60 * Clock.TicksPerSecond, $"{story.filePath} lets nobody choose.");
            Answer();
        }
        Clock.Scale = 1;
        Frame.Run(PickerStands);
        int slot = Picker.Data.slotId;
        var looks = Picker.CosplayTableView;
        for (int i = looks.Cells.Count; i > 0; i--)
        {
            looks.OnCellClick(i);
            Frame.Run(TryOn);
            Check(story.filePath, slot, Picker.Selected.des);
        }
        Picker.OnClickOk();
        WaitFor(static () => Picker is null);
        GoOn(story.filePath, slot);
    }

    /// <summary>Until somebody speaks.</summary>
    void GoOn(string story, int slot)
    {
        var camera = TownCamera.Current;
        var (place, speed, jolt) = (camera.Transform.Position, Vector3.Zero, 0f);
        for (double seconds = 0; seconds < LongestPause && Manager.isStorying && !Dialog.touchArea.ActiveInTree; seconds += Clock.Delta)
        {
            Frame.Tick();
            var step = (camera.Transform.Position - place) * Screen.Height / (2 * camera.m_camera.OrthographicSize);
            jolt = MathF.Max(jolt, Vector3.Distance(step, speed));
            (place, speed) = (camera.Transform.Position, step);
            if (seconds < PickerHasGone && seconds + Clock.Delta >= PickerHasGone)
                Check(story, slot, "built");
        }
        if (jolt > Jolt)
            hidden.Add($"{story}: once it is built the camera jumps by {jolt:0} pixels");
    }

    void Check(string story, int slotId, string moment)
    {
        var (map, slot) = maps.SelectMany(static map => map.Plan.Slots.Select(slot => (map, slot))).First(own => own.slot.Id == slotId);
        var piece = new SeenPiece(slotId);
        var figures = $"{piece}";
        bool isSeen = piece.Inside >= Inside && piece.Seen >= Seen;
        if (slot.IsBackdrop)
        {
            var ofIcon = new SeenPiece(slotId, part: IconArea(map.PieceOf(slot)));
            isSeen = piece.Seen >= Most || ofIcon.Area >= LikeATable;
            figures += $"; of what its icon shows {ofIcon}";
        }
        if (!isSeen)
            hidden.Add($"{story}, {moment}: {figures}; {Path.GetFileName(film.Picture($"{story}-{moment.Replace(' ', '-')}"))}");
    }

    static Rect IconArea(Piece piece)
    {
        var (icon, place) = (piece.IconCrop.Value, TownSlotManager.Instance.GetSlotTransformBySlotID(piece.Slot.Id).Position);
        return new(place.X + icon.Left / Ground.Unit, place.Y - icon.Bottom / Ground.Unit, icon.Width / Ground.Unit, icon.Height / Ground.Unit);
    }
}
