/*
 * Turns SDL events into calls on Input, with positions changed to stage pixels through Stage. Take
 * sorts them by type; mouse buttons go on to Press and Release, fingers to Touch. What is down is
 * remembered in buttonHeld and fingers, so a left release or a finger's later event counts only if
 * its press was accepted. Density and Stage must match the window before events are taken, and
 * LetGo ends whatever is still held.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Passes the window's input to the engine: every press, every release and every point in between as an event of its own.</summary>
sealed class WindowInput
{
    const int MostFingers = 10;

    // Which finger of the glass is which finger of the game; 0 is free.
    readonly ulong[] fingers = new ulong[MostFingers];
    /// <summary>
    /// True from a left press on the stage until its release or LetGo; meanwhile new fingers stay
    /// out of slot 0.
    /// </summary>
    bool buttonHeld;

    /// <summary>Window pixels for a unit of the mouse's movement.</summary>
    public float Density = 1;
    public Viewport Stage;

    public void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                // Not held to the stage: a drag that leaves it goes on, with positions below 0 or
                // beyond its size.
                Input.MoveTo(OnStage(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                if (Stage.Contains(e.button.x * Density, e.button.y * Density))
                    Press(e.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                Release(e.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.Turn(new(e.wheel.x, e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
            case SDL_EventType.SDL_EVENT_FINGER_UP:
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Touch(e.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                if (Keys.Of(e.key.key) is not Key.None and var key)
                    Input.PressKey(key, Keys.HasControl(e.key.mod), (e.key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                if (Keys.Of(e.key.key) is not Key.None and var released)
                    Input.ReleaseKey(released);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.Type(e.text.GetText());
                break;
        }
    }

    /// <summary>The window is out of reach: what was held is let go without a click.</summary>
    public void LetGo()
    {
        if (buttonHeld)
            Input.Cancel();
        buttonHeld = Input.RightButtonHeld = false;
        for (int i = 0; i < MostFingers; i++)
        {
            if (fingers[i] != 0)
                Input.Cancel(i);
            fingers[i] = 0;
        }
    }

    void Press(SDL_MouseButtonEvent e)
    {
        if (e.Button == SDLButton.SDL_BUTTON_RIGHT)
            Input.RightButtonHeld = true;
        if (e.Button != SDLButton.SDL_BUTTON_LEFT)
            return;
        buttonHeld = true;
        Input.Press(OnStage(e.x, e.y));
    }

    void Release(SDL_MouseButtonEvent e)
    {
        if (e.Button == SDLButton.SDL_BUTTON_RIGHT)
            Input.RightButtonHeld = false;
        // A left press beside the stage never set buttonHeld and LetGo clears it, so the release
        // that follows is dropped. The position is not checked: a drag may end outside.
        if (e.Button != SDLButton.SDL_BUTTON_LEFT || !buttonHeld)
            return;
        buttonHeld = false;
        Input.Release(OnStage(e.x, e.y));
    }

    void Touch(SDL_TouchFingerEvent e)
    {
        // Fingers are told in shares of the window.
        float x = e.x * Stage.WindowWidth, y = e.y * Stage.WindowHeight;
        var at = Stage.ToStage(x, y);
        // One is added so that an id of 0 differs from a free slot.
        ulong id = (ulong)e.fingerID + 1;
        int finger = Array.IndexOf(fingers, id);
        if (e.type == SDL_EventType.SDL_EVENT_FINGER_DOWN)
        {
            // Takes the lowest free slot. Without one, or beside the stage, nothing is stored, so
            // the finger's later events find -1 and are dropped.
            finger = Array.IndexOf(fingers, 0ul, buttonHeld ? 1 : 0);
            if (finger < 0 || !Stage.Contains(x, y))
                return;
            fingers[finger] = id;
            Input.Press(at, finger);
            return;
        }
        if (finger < 0)
            return;
        if (e.type == SDL_EventType.SDL_EVENT_FINGER_MOTION)
        {
            Input.MoveTo(at, finger);
            return;
        }
        fingers[finger] = 0;
        if (e.type == SDL_EventType.SDL_EVENT_FINGER_UP)
            Input.Release(at, finger);
        else
            Input.Cancel(finger);
    }

    /// <summary>
    /// With Density 2 and a stage at X 100, Y 0, 800 high, the mouse at (100, 50) is window pixel
    /// (200, 100) and stage pixel (100, 700).
    /// </summary>
    Vector2 OnStage(float x, float y) => Stage.ToStage(x * Density, y * Density);
}
