/*
 * Translates SDL's keyboard values into the game's keys and decides which modifiers and
 * combinations count as commands. It keeps no state; GameWindow asks SwitchesFullScreen before it
 * hands an event on to the input.
 */
using SDL;

namespace Desktop;

/// <summary>The keys that the game knows.</summary>
static class Keys
{
    /// <summary>
    /// Keycodes follow the keyboard layout, so Key.A is the key that types an A, wherever it lies.
    /// Both Enter keys give Key.Enter, and a key not listed gives Key.None.
    /// </summary>
    public static Key Of(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_ESCAPE => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_A => Key.A,
        SDL_Keycode.SDLK_C => Key.C,
        SDL_Keycode.SDLK_V => Key.V,
        SDL_Keycode.SDLK_X => Key.X,
        SDL_Keycode.SDLK_F1 => Key.F1,
        SDL_Keycode.SDLK_F2 => Key.F2,
        SDL_Keycode.SDLK_F3 => Key.F3,
        SDL_Keycode.SDLK_F4 => Key.F4,
        SDL_Keycode.SDLK_F5 => Key.F5,
        SDL_Keycode.SDLK_F11 => Key.F11,
        SDL_Keycode.SDLK_F12 => Key.F12,
        _ => Key.None,
    };

    /// <summary>The key for copying and pasting, wherever the system has it. On Windows AltGr comes as Ctrl and Alt, and writes letters.</summary>
    public static bool HasControl(SDL_Keymod held) => OperatingSystem.IsMacOS() ? (held & SDL_Keymod.SDL_KMOD_GUI) != 0
        : (held & SDL_Keymod.SDL_KMOD_CTRL) != 0 && (held & SDL_Keymod.SDL_KMOD_RALT) == 0;

    /// <summary>
    /// Repeats are left out, or holding F11 would flip the window back and forth. Alt counts only
    /// with Return, not with the keypad's Enter.
    /// </summary>
    public static bool SwitchesFullScreen(SDL_KeyboardEvent e)
        => !e.repeat && (e.key == SDL_Keycode.SDLK_F11 || e.key == SDL_Keycode.SDLK_RETURN && (e.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);
}
