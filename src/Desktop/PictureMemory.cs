using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Sees to it that the pixels of a freed picture go back to the system.</summary>
static unsafe class PictureMemory
{
    const int TrimFrom = -1, MapFrom = -3;
    const int LargeBlock = 256 << 10, MostIdle = 8 << 20;

    /// <summary>
    /// Once it has seen large blocks freed, the C library of Linux takes them from its heaps, one for each thread, and those seldom shrink:
    /// a few journeys between the towns would leave 300 MB there. Fixed limits keep it from that.
    /// </summary>
    public static void KeepReturnable()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out nint address))
            return;
        var set = (delegate* unmanaged<int, int, int>)address;
        set(MapFrom, LargeBlock);
        set(TrimFrom, MostIdle);
    }
}
