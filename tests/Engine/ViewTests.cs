/*
 * Writes small view and style files into the data folder, opens them and checks the objects that
 * come out. Open() is the usual path: it makes the views known, reads one while collecting faults,
 * stops if there are any and only then creates the objects. Place() turns a rectangle back into
 * the picture coordinates used in the files. The tests on doubled styles and on the checker skip
 * Open(), as faults are what they expect.
 */
namespace Tests;

public class ViewTests : World
{
    void Write(string name, string xml) => File.WriteAllText(DataFolder.File(name + ".xml"), xml);

    GameObject Open(string name, Transform parent = null)
    {
        // Comes after the test's Write calls, so that the new files are found.
        Views.Open(Home);
        var faults = new List<ViewFault>();
        Views.Read(name, faults);
        Complaints.None(faults);
        return Views.Create(name, parent);
    }

    /// <summary>
    /// Gives the distance from the parent's top left corner, with Y growing downwards, as a place
    /// attribute counts it.
    /// </summary>
    static Rect Place(GameObject o, string path)
    {
        var r = o.Transform.Find(path).GetComponent<RectTransform>();
        var p = (RectTransform)r.Parent;
        // LocalPosition is where the pivot lies; taking off the pivot's share of the size leads to
        // the lower left corner.
        var corner = r.LocalPosition - new Vector3(r.Rect.Size * r.Pivot, 0);
        return new(corner.X - p.Rect.XMin, p.Rect.YMax - corner.Y - r.Height, r.Width, r.Height);
    }

    [Fact]
    public void Places_read_off_a_picture_hold_on_a_wider_stage()
    {
        Write("Screen", """
            <view>
              <node name="middle" place="30 756 86 86"/>
              <node name="corner" place="546 10 72 72" anchor="top right"/>
              <node name="band" place="0 700 * 436" anchor="bottom"/>
              <node name="panel" place="50 280 540 560" pivot="0 1">
                <node name="title" place="c -44 420 96"/>
                <node name="inner" place="fill 10"/>
              </node>
            </view>
            """);
        var sheet = new GameObject("Sheet", true);
        // At the design size, places must read back just as they were written.
        sheet.RectTransform.SizeDelta = Canvas.DesignSize;
        var view = Open("Screen", sheet.Transform);
        Assert.Equal(new Rect(30, 756, 86, 86), Place(view, "middle"));
        Assert.Equal(new Rect(546, 10, 72, 72), Place(view, "corner"));
        // "c" centres the title in its panel: (540 - 420) / 2 = 60.
        Assert.Equal(new Rect(60, -44, 420, 96), Place(view, "panel/title"));
        // "fill 10" leaves 10 on each side: 540 - 20 = 520 and 560 - 20 = 540.
        Assert.Equal(new Rect(10, 10, 520, 540), Place(view, "panel/inner"));

        sheet.RectTransform.SizeDelta = new(840, 1236);
        // The stage is now 200 wider and 100 higher. A place without an anchor keeps to the middle
        // and moves by half of that, 30 to 130 and 756 to 806.
        Assert.Equal(new Rect(130, 806, 86, 86), Place(view, "middle"));
        // Anchored top right, it moves by the full 200 and keeps its distance from the top.
        Assert.Equal(new Rect(746, 10, 72, 72), Place(view, "corner"));
        // The star stretches the width to 840, and the bottom anchor moves the top from 700 to
        // 800.
        Assert.Equal(new Rect(0, 800, 840, 436), Place(view, "band"));
    }

    [Fact]
    public void Nodes_fill_the_fields_called_like_them_and_controls_call_methods()
    {
        Write("Cell", "<node class='SampleCell' size='100 40'><node name='Icon'/></node>");
        Write("Sample", """
            <view class="SampleView" isFullScene="false" Speeds="1, 2.5" Prefab="Cell" Start="Row 2">
              <node name="ContentBg">
                <node name="Row 1" field="rows"/>
                <node name="Row 2" field="rows" active="false"/>
                <include view="Cell" name="Cells1"/>
                <include view="Cell" name="Cells2"><set name="Icon" tag="found"/></include>
                <node name="Flip"><SampleControl pressed="OnClickFlip(3)"/></node>
              </node>
            </view>
            """);
        var view = Open("Sample").GetComponent<SampleView>();
        Assert.False(view.isFullScene);
        Assert.Equal([1f, 2.5f], view.Speeds);
        Assert.Equal("ContentBg", view.ContentBg.Name);
        // Nodes that name the same list field are added to it in the order of the file.
        Assert.Equal(["Row 1", "Row 2"], view.rows.Select(r => r.Name));
        Assert.Equal("Row 2", view.Start.Name);
        // The field is a Transform, so it gets that of the named node, even though the node is
        // inactive.
        Assert.Same(view.rows[1].Transform, view.Start);
        // These includes name no field, yet both land in the list Cells, in order.
        Assert.Equal(["Cells1", "Cells2"], view.Cells.Select(c => c.Name));
        // The <set> reaches into the included view and changes its Icon from outside.
        Assert.Equal("found", view.Cells[1].Icon.Tag);
        Assert.Equal("Cell", view.Prefab.Name);
        Assert.True(view.IsActiveAndEnabled);
        // Prefab holds the view's template to copy from, so it must not be active in the scene.
        Assert.False(view.Prefab.ActiveInTree);

        // Runs the call written in the file, with its text "3" turned into the int that
        // OnClickFlip takes.
        view.GetComponentInChildren<SampleControl>().Pressed.Invoke();
        Assert.Equal(3, view.Flipped);
    }

    [Fact]
    public void A_style_that_two_features_give_is_named_with_both_places()
    {
        Directory.CreateDirectory(DataFolder.File("styles"));
        Write("styles/common", """<styles><style name="frame" size="1 1"/></styles>""");
        Write("styles/town", """<styles><style name="frame" size="2 2"/></styles>""");
        Views.Open(Home);
        // Assert.Single also makes sure that the clash is reported once. The fault was expected,
        // so the list is emptied afterwards.
        Assert.Contains("styles/town.xml:1: a second style named 'frame'; the first is at styles/common.xml:1", Assert.Single(Faults));
        Faults.Clear();
    }

    [Fact]
    public void Styles_build_on_others_and_take_parameters()
    {
        // The style called "node" serves nodes that name no style. In {label|Label} the part after
        // the bar is used when no label is given, and a node whose "if" comes out empty is left
        // out.
        Write("styles", """
            <styles>
              <style name="node" tag="plain"/>
              <style name="frame" size="200 100" tag="framed">
                <node name="Inside" place="fill 10"><children/></node>
                <node name="{label|Label}" if="{text}" tag="{text}"/>
              </style>
              <style name="small-frame" base="frame" size="80 40" text="small"/>
            </styles>
            """);
        Write("Styled", """
            <view>
              <node name="a" style="frame"><node name="mine"/></node>
              <node name="b" style="small-frame" label="Named"/>
              <node name="c" style="small-frame" text="mine"/>
            </view>
            """);
        var view = Open("Styled");
        Assert.Equal("framed", view.Transform.Find("a").GameObject.Tag);
        // The node's own child is placed where the style has <children/>, inside Inside.
        Assert.Equal("plain", view.Transform.Find("a/Inside/mine").GameObject.Tag);
        // Node a gives no text, so the condition drops the label.
        Assert.Null(view.Transform.Find("a/Label"));
        // The derived style's 80 by 40 replaces the 200 by 100 of its base.
        Assert.Equal(new Vector2(80, 40), view.Transform.Find("b").GetComponent<RectTransform>().Size);
        Assert.Equal("small", view.Transform.Find("b/Named").GameObject.Tag);
        // A value on the node wins over the same one in its style, here over "small".
        Assert.Equal("mine", view.Transform.Find("c/Label").GameObject.Tag);
    }

    [Fact]
    public void Clips_stand_beside_the_nodes_that_they_move()
    {
        Write("Moving", """
            <view>
              <node name="Box" playAutomatically="false">
                <clip name="open"><key at="0" scale="0"/><key at="0.5" scale="1"/></clip>
                <node name="Lid"/>
              </node>
              <puppet name="Figure" startingAnimation="idle"><clip name="idle" wrap="Loop"><key at="0" x="0"/><key at="1" x="9"/></clip></puppet>
              <particles name="Sparks" rate="0"><burst at="0.1" count="7"/></particles>
            </view>
            """);
        var view = Open("Moving").Transform;
        var box = view.Find("Box").GetComponent<Animation>();
        // A clip is as long as the time of its last key.
        Assert.Equal(0.5f, box["open"].Length);
        Assert.False(box.IsPlaying);
        Assert.Equal("idle", view.Find("Figure").GetComponent<Puppet>()[0].Name);
        Frame.Run(0.2);
        // With a rate of 0, all seven come from the burst at 0.1 s, which 0.2 s has passed.
        Assert.Equal(7, view.Find("Sparks").GetComponent<ParticleSystem>().Count);
    }

    [Fact]
    public void The_checker_names_what_does_not_exist()
    {
        Write("Wrong", """
            <view class="SampleView">
              <node name="ContentBg" style="nowhere" colour="red"/>
              <include view="Nobody"/>
              <node name="rows" turn="x"/>
              <SampleControl Pressed="OnClickNothing"/>
              <thing/>
              <include view="Wrong"/>
              <node name="Start"/>
              <set name="Start"><SampleControl/></set>
            </view>
            """);
        Views.Open(Home);
        ViewChecker.Rules.Add(top => [$"{top.Name} has a rule"]);
        // Sorted by text, so the order in which the checker finds things doesn't matter.
        var found = ViewChecker.CheckAll().Select(f => $"{f.Line}: {f.Text}").Order();
        ViewChecker.Rules.Clear();
        Assert.Equal(
            [
                "1: Wrong has a rule",
                "1: no node fills SampleView.Prefab (GameObject)",
                "2: neither a component nor a style of ContentBg has 'colour'",
                "2: there is no style 'nowhere', or it builds on one that doesn't exist",
                "3: there is no view 'Nobody' to include",
                "4: 'x' is no number",
                "5: nothing above has a public method 'OnClickNothing'",
                "6: there is no element and no component 'thing'",
                "7: 'Wrong' includes itself",
                "9: a <set> can't give 'Start' a 'SampleControl'",
            ], found);
    }
}
