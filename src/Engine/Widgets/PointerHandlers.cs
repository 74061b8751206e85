namespace Engine;

// What a component can hear from the player's finger. Every enabled component of the object that takes a notification gets it.

/// <summary>Any of the notifications below: an object of the world that has one stops the finger.</summary>
public interface IPointerHandler;

public interface IPointerDown : IPointerHandler
{
    void OnPointerDown(PointerEvent e);
}

/// <summary>Goes to the object that took the press, wherever the finger is by now.</summary>
public interface IPointerUp : IPointerHandler
{
    void OnPointerUp(PointerEvent e);
}

/// <summary>Pressed and released on the same object, without a drag in between.</summary>
public interface IPointerClick : IPointerHandler
{
    void OnPointerClick(PointerEvent e);
}

/// <summary>Finger or mouse came over the object or something below it.</summary>
public interface IPointerEnter : IPointerHandler
{
    void OnPointerEnter(PointerEvent e);
}

public interface IPointerExit : IPointerHandler
{
    void OnPointerExit(PointerEvent e);
}

/// <summary>A press that may become a drag: the moment to catch what is still gliding, or to ask for a drag without threshold.</summary>
public interface IPrepareDrag : IPointerHandler
{
    void OnPrepareDrag(PointerEvent e);
}

public interface IBeginDrag : IPointerHandler
{
    void OnBeginDrag(PointerEvent e);
}

/// <summary>Who hears of drags. The beginning and the end reach objects that don't take this one only where nothing around them does.</summary>
public interface IDrag : IPointerHandler
{
    void OnDrag(PointerEvent e);
}

public interface IEndDrag : IPointerHandler
{
    void OnEndDrag(PointerEvent e);
}

/// <summary>Something else was dragged here and let go.</summary>
public interface IDrop : IPointerHandler
{
    void OnDrop(PointerEvent e);
}

public interface IWheel : IPointerHandler
{
    void OnWheel(PointerEvent e);
}

/// <summary>Enter was pressed on the selected object.</summary>
public interface ISubmit
{
    void OnSubmit();
}

public interface ISelect
{
    void OnSelect();
}

public interface IDeselect
{
    void OnDeselect();
}

/// <summary>Every tick while the object is the selected one.</summary>
public interface IUpdateSelected
{
    void OnUpdateSelected();
}

/// <summary>A further say in whether a graphic of the same object is hit. The point lies in the rectangle's own space.</summary>
public interface ITouchFilter
{
    bool Accepts(System.Numerics.Vector2 local);
}
