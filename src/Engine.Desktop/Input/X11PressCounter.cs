using System.Runtime.InteropServices;

namespace Driftrow.Engine.Desktop.Input;

/// <summary>
/// Counts presses of the primary mouse button anywhere on an X11 screen. Raylib only samples the button once per frame, so at low frame
/// rates whole clicks would be missed.
/// </summary>
internal sealed unsafe partial class X11PressCounter
{
    private const int AllMasterDevices = 1;
    private const int RawButtonPress = 15;
    private const int GenericEvent = 35;

    private readonly nint display;
    private int count;

    private X11PressCounter(nint display) => this.display = display;

    /// <summary>Starts counting; returns null if X11 with XInput 2 is not available.</summary>
    public static X11PressCounter? TryStart()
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
            var eventBits = 1 << RawButtonPress;
            var mask = new EventMask
            {
                Device = AllMasterDevices,
                Length = sizeof(int),
                Bits = (nint)(&eventBits),
            };
            _ = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
            return new X11PressCounter(display);
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    /// <summary>Returns the total number of presses so far.</summary>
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

    /// <summary>Whether a physical button is mapped to the primary one. Raw events come before the mapping for left-handed mice.</summary>
    private bool IsMainButton(int button)
    {
        var mapping = stackalloc byte[32];
        var buttonCount = XGetPointerMapping(display, mapping, 32);
        return button >= 1 && button <= buttonCount && mapping[button - 1] == 1;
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
    private static partial int XGetPointerMapping(nint display, byte* mapping, int length);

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

    /// <summary>The fields of XGenericEventCookie that are used here.</summary>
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
