/*
 * Puts a camera and a canvas into the empty world and turns scripted touches into text that a test
 * can compare. A test lays boxes and listeners on the sheet, then presses, moves and releases;
 * these calls run a frame, so the touch has been handled when they return. Listeners write into
 * one shared list, which Said joins and empties.
 */
namespace Tests;

/// <summary>A world with a canvas on which a design unit is a pixel; 0, 0 is the middle of the stage.</summary>
public abstract class WidgetWorld : World
{
    /// <summary>
    /// Half of the 640 by 1136 screen that World goes back to, so a touch at 10, -20 reaches Input
    /// as 330, 548.
    /// </summary>
    protected static readonly Vector2 Middle = new(320, 568);

    protected readonly Camera Camera;
    protected readonly RectTransform Sheet;
    protected readonly List<string> Heard = [];

    protected WidgetWorld()
    {
        Camera = new GameObject("UICamera").AddComponent<Camera>();
        Camera.Transform.Position = new(0, 0, -20);
        Sheet = NewSheet("Canvas", Camera);
    }

    protected static RectTransform NewSheet(string name, Camera camera)
    {
        var o = new GameObject(name, true);
        // Off while the canvas gets its camera, so that the canvas first becomes active with the
        // camera already set.
        o.SetActive(false);
        o.AddComponent<Canvas>().Camera = camera;
        o.SetActive(true);
        return o.RectTransform;
    }

    protected RectTransform Box(string name, float x, float y, float width, float height, RectTransform parent = null)
    {
        var o = new GameObject(name, true);
        o.Transform.SetParent(parent ?? Sheet, false);
        o.RectTransform.AnchoredPosition = new(x, y);
        o.RectTransform.SizeDelta = new(width, height);
        o.AddComponent<Image>();
        return o.RectTransform;
    }

    /// <summary>A box that says what it hears.</summary>
    protected RectTransform Listener<T>(string name, float x, float y, float width, float height, RectTransform parent = null) where T : Ear, new()
    {
        var box = Box(name, x, y, width, height, parent);
        // Replaces the ear's own list by the shared one, so that what different boxes hear stays
        // in the order in which it came.
        box.GameObject.AddComponent<T>().Heard = Heard;
        return box;
    }

    /// <summary>
    /// Tells only what came since the last call: a press on box a gives "a.down", and asking again
    /// at once gives an empty text.
    /// </summary>
    protected string Said()
    {
        string all = string.Join(" ", Heard);
        Heard.Clear();
        return all;
    }

    protected static void Press(float x, float y, int finger = 0)
    {
        Input.Press(Middle + new Vector2(x, y), finger);
        Frame.Tick();
    }

    protected static void Move(float x, float y, int finger = 0)
    {
        Input.MoveTo(Middle + new Vector2(x, y), finger);
        Frame.Tick();
    }

    protected static void Release(float x, float y, int finger = 0)
    {
        Input.Release(Middle + new Vector2(x, y), finger);
        Frame.Tick();
    }

    /// <summary>
    /// Down and up fall into two separate frames.
    /// </summary>
    protected static void Tap(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }

    public abstract class Ear : Component
    {
        public List<string> Heard = [];
        protected void Say(string what) => Heard.Add($"{Name}.{what}");
    }

    public sealed class Presses : Ear, IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerDown(PointerEvent e) => Say("down");
        public void OnPointerUp(PointerEvent e) => Say("up");
        public void OnPointerClick(PointerEvent e) => Say("click");
    }

    public sealed class Drags : Ear, IBeginDrag, IDrag, IEndDrag, IDrop
    {
        public void OnBeginDrag(PointerEvent e) => Say("begin");
        public void OnDrag(PointerEvent e) => Say("drag");
        public void OnEndDrag(PointerEvent e) => Say("end");
        public void OnDrop(PointerEvent e) => Say("drop");
    }

    public sealed class Visits : Ear, IPointerEnter, IPointerExit
    {
        public void OnPointerEnter(PointerEvent e) => Say("enter");
        public void OnPointerExit(PointerEvent e) => Say("exit");
    }
}
