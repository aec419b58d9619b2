using System.Runtime.InteropServices;

namespace Driftrow.Engine.Desktop.Input;

/// <summary>
/// Counts how often the main mouse button went down anywhere on an X screen. The drawing library only tells whether it is
/// down when it looks, once a picture: while pictures are slow, whole clicks would pass unseen.
/// </summary>
internal sealed unsafe partial class X11PressCounter
{
    private const int AllMasterDevices = 1;
    private const int RawButtonPress = 15;
    private const int GenericEvent = 35;

    private readonly nint display;
    private int count;

    private X11PressCounter(nint display) => this.display = display;

    /// <summary>Null where there is no such screen.</summary>
    public static X11PressCounter? Begin()
    {
        if (!OperatingSystem.IsLinux())
            return null;
        try
        {
            var display = XOpenDisplay(0);
            var major = 2;
            var minor = 2;
            if (display == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
                return null;
            var wanted = 1 << RawButtonPress;
            var mask = new EventMask
            {
                Device = AllMasterDevices,
                Length = sizeof(int),
                Bits = (nint)(&wanted),
            };
            _ = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
            return new X11PressCounter(display);
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    /// <summary>All presses up to now.</summary>
    public int Read()
    {
        while (XPending(display) > 0)
        {
            Event next;
            _ = XNextEvent(display, &next);
            if (next.Type != GenericEvent || XGetEventData(display, &next) == 0)
                continue;
            if (next.Kind == RawButtonPress && IsMainButton(next.Data->Button))
                count++;
            XFreeEventData(display, &next);
        }

        return count;
    }

    /// <summary>Left-handed players have their buttons swapped after the point where they are counted.</summary>
    private bool IsMainButton(int button)
    {
        var meanings = stackalloc byte[32];
        var known = XGetPointerMapping(display, meanings, 32);
        return button >= 1 && button <= known && meanings[button - 1] == 1;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, Event* next);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, Event* filled);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, Event* filled);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetPointerMapping(nint display, byte* meanings, int length);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int length);

    [StructLayout(LayoutKind.Sequential)]
    private struct EventMask
    {
        public int Device;
        public int Length;
        public nint Bits;
    }

    /// <summary>The parts in use of an event that carries data of its own.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Event
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(36)]
        public int Kind;

        [FieldOffset(48)]
        public RawPress* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    private struct RawPress
    {
        [FieldOffset(56)]
        public int Button;
    }
}
