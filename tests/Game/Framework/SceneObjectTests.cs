/*
 * Checks the helpers around scene objects: chained setters, searches by name and path, layers,
 * weighted chance, optional callbacks, and the conversion from world to canvas. Several tests
 * start from the small tree built by Tree(), in which two objects share the name "b" so that the
 * order of a search shows in its result.
 */
using QTK;

namespace Tests;

public sealed class SceneObjectTests : World
{
    static Transform Tree()
    {
        var root = new GameObject("Root").Transform;
        new GameObject("a").Transform.Parent(root);
        new GameObject("b").Transform.Parent(root.Find("a"));
        // Gives Root/a/b and Root/b; the second b stands at (9, 9).
        new GameObject("b").Transform.Parent(root).LocalPosition(9, 9);
        return root;
    }

    [Fact]
    public void Setters_change_one_thing_and_chain()
    {
        // The shorter overloads leave z alone: the position goes (1,2,3), (4,5,3), (4,5,6) and the
        // scale (2,2,2), (3,4,2).
        var t = Tree().LocalPosition(1, 2, 3).LocalPosition(4, 5).LocalPositionZ(6).LocalScale(2).LocalScale(3, 4).Name("Top");
        Assert.Equal((new Vector3(4, 5, 6), new Vector3(3, 4, 2), "Top"), (t.GetLocalPosition(), t.GetLocalScale(), t.Name));
        Assert.Equal(8, t.PositionX(x => x * 2).GetPosition().X);
        Assert.False(t.Hide().GameObject.ActiveSelf);
        Assert.Null(Tools.setScale(null, 1, 1, 1));
    }

    [Fact]
    public void Children_are_found_by_name_and_path()
    {
        var root = Tree();
        Assert.Same(root, root.FindChildRecursion("Root"));
        // This search includes the root itself and goes down into a before it looks at the next
        // child, so it meets a/b first. SeekTrans prefers the direct child.
        Assert.Same(root.Find("a/b"), root.FindChildRecursion("b"));
        Assert.Same(root.Find("b"), root.SeekTrans("b"));
        Assert.Same(root.Find("a/b"), root.FindByPath("a.b"));
        Assert.Equal("Root/a/b", root.Find("a/b").GetPath());
        Assert.Same(root.Find("a/b").GameObject, GameObjectExtension.Find("Root/a/b"));
        Assert.Null(GameObjectExtension.Find("Root/x"));
        root.Find("b").DestroyGameObjGracefully();
        // No frame runs in between: a destroyed child is out of the search at once, and SeekTrans
        // then goes deeper.
        Assert.Same(root.Find("a/b"), root.SeekTrans("b"));
        root.DestroyAllChild();
        Assert.Null(root.FindChildRecursion("b"));
        // The child is already destroyed, so this call must cope with a missing transform.
        root.Find("a").DestroySelfGracefully();
    }

    [Fact]
    public void Layers_go_down_the_tree_if_they_exist()
    {
        Layers.Name(9, "Town");
        var root = Tree();
        Tools.changeLayer(root, "Town");
        // An unknown layer name changes nothing.
        Tools.changeLayer(root, "Nowhere");
        Assert.Equal((9, 9), (root.GameObject.Layer, root.Find("a/b").GameObject.Layer));
        // With true the layer goes down the tree, without it only the object itself changes: the
        // root returns to 9 while a/b stays on 2.
        root.GameObject.Layer(2, true).Layer("Town");
        Assert.Equal((9, 2), (root.GameObject.Layer, root.Find("a/b").GameObject.Layer));

        Layers.Name(10, "Figures");
        root.Find("a").GameObject.AddComponent<SpriteRenderer>();
        root.Find("a/b").GameObject.AddComponent<Figure>();
        // Both children start on layer 2. The one with a SpriteRenderer gets the second name, 9,
        // and the other renderable the first, 10. The root was on 9 before.
        Tools.changeLayer(root, "Figures", "Town");
        Assert.Equal((9, 9, 10), (root.GameObject.Layer, root.Find("a").GameObject.Layer, root.Find("a/b").GameObject.Layer));
    }

    /// <summary>
    /// A renderable that is no SpriteRenderer, with empty bounds and nothing to paint.
    /// </summary>
    sealed class Figure : Renderable
    {
        protected internal override Rect LocalBounds => default;
        protected internal override void Paint(Painter painter) { }
    }

    [Fact]
    public void Chance_follows_the_weights()
    {
        var drawn = Enumerable.Range(0, 2000).Select(_ => new[] { 0, 5, 5 }.GetRandomWithPower()).ToLookup(i => i);
        Assert.Empty(drawn[0]);
        // Equal weights make 1000 of 2000 draws likely. The limits lie about nine standard
        // deviations away, so chance alone will hardly fail the test.
        Assert.InRange(drawn[1].Count(), 800, 1200);
        Assert.Equal(3, Enumerable.Range(0, 200).Select(_ => new List<int> { 1, 2, 3 }.GetRandomItem()).Distinct().Count());
        Assert.Equal("b", new Dictionary<string, int> { ["a"] = 0, ["b"] = 1 }.GetRandomWithPower());
        // Weights that add up to 0 leave nothing to draw: the answer is -1 and one fault is
        // reported.
        Assert.Equal(-1, new[] { 0 }.GetRandomWithPower());
        Assert.Single(Faults);
        Faults.Clear();
    }

    [Fact]
    public void Callbacks_may_be_missing()
    {
        int calls = 0;
        Assert.False(((Action)null).InvokeGracefully());
        Assert.True(((Action<int>)(n => calls += n)).InvokeGracefully(2));
        Assert.Equal((2, 0, 3), (calls, ((Func<int>)null).InvokeGracefully(), ((Func<int>)(() => 3)).InvokeGracefully()));
    }

    [Fact]
    public void A_place_in_the_world_is_found_on_the_canvas()
    {
        var eye = new GameObject("UICamera").AddComponent<Camera>();
        var canvas = new GameObject("Canvas").AddComponent<Canvas>();
        canvas.Camera = eye;
        eye.Transform.LocalPosition(0, 0, -10);
        var town = new GameObject("Town").AddComponent<Camera>();
        town.Transform.LocalPosition(2, 0, -10);
        var seen = Tools.ConvertUIPosition(town, new Vector3(3, 1, 0));
        // The point lies (1, 1) from the centre of the town camera at x = 2, and a world unit is
        // 100 canvas units here. Rounding takes out float errors.
        Assert.Equal((100, 100), ((int)MathF.Round(seen.X), (int)MathF.Round(seen.Y)));
        // Seven units to the left of the camera the result is zero.
        Assert.Equal(Vector2.Zero, Tools.ConvertUIPosition(town, new Vector3(-5, 0, 0)));
        Assert.Equal((4, 3), (Tools.CaptureScreen(town, new Rect(0, 0, 4, 3)).PixelWidth, Tools.CaptureScreen(town, new Rect(0, 0, 4, 3)).PixelHeight));
    }

    [Theory]
    [InlineData("1,2,3", 1, 2, 3)]
    [InlineData("1,x,3", 0, 0, 0)]
    [InlineData("1,2", 0, 0, 0)]
    public void Vectors_are_read_from_texts(string text, float x, float y, float z) => Assert.Equal(new Vector3(x, y, z), Tools.GetVector3ByStr(text, ','));
}
