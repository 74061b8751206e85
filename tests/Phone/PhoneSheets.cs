using Phone;

namespace Tests;

/// <summary>Answers the phone's sheets as a player would, and waits until the game has heard of it.</summary>
static class PhoneSheets
{
    const double UntilHeard = 0.4;

    /// <summary>Pays, allows, or watches to the end.</summary>
    public static void Confirm() => Answer(static sheet => sheet.Confirm());

    /// <summary>Cancels, or leaves early.</summary>
    public static void Decline() => Answer(static sheet => sheet.Decline());

    public static T WaitFor<T>() where T : Sheet
    {
        GameWorld.WaitFor(static () => Handset.Current.Sheet is T);
        return (T)Handset.Current.Sheet;
    }

    static void Answer(Action<Sheet> answer)
    {
        answer(WaitFor<Sheet>());
        Frame.Run(UntilHeard);
    }
}
