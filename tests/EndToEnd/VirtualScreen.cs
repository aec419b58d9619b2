/*
 * Starts an Xvfb server, connects to it through Xlib, and plays pointer and keys through the XTest
 * extension. Input methods pass the status of their native call to Send, which checks it and waits
 * for the server. The window is looked up anew at each use, so everything that acts on it needs
 * the program's window to be there already, while the constructor does not. Dispose closes the
 * connection before it ends the server.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Driftrow.Engine.Graphics;

namespace Driftrow.Tests.EndToEnd;

/// <summary>An X server of the test's own, with a real pointer and keyboard for the one window on it.</summary>
internal sealed class VirtualScreen : IDisposable
{
    private const string X11 = "libX11.so.6";
    private const string XTest = "libXtst.so.6";
    private const int ClientMessage = 33;
    private const int ZPixmap = 2;
    private const int RevertToParent = 2;

    private readonly Process server;
    private readonly nint display;

    public VirtualScreen()
    {
        // With -displayfd the server picks a free display number itself and writes it to standard
        // output once it accepts connections. Reading that line therefore gives the name, such as
        // ":99" for "99", and also waits for the server to be ready.
        server = Process.Start(
            new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1280x1092x24 -nolisten tcp -noreset") { RedirectStandardOutput = true }
        )!;
        Name = $":{server.StandardOutput.ReadLine()}";
        display = XOpenDisplay(Name);
        Assert.True(display != 0, $"The virtual screen {Name} did not start.");
    }

    /// <summary>The value for DISPLAY.</summary>
    public string Name { get; }

    /// <summary>
    /// The var pattern always matches; it names the result so that the geometry is asked for only
    /// once.
    /// </summary>
    public (int Width, int Height) WindowSize => GeometryOf(Window) is var area ? (area.Width, area.Height) : default;

    /// <summary>The largest child of the root; the window library keeps small helpers beside it.</summary>
    private nint Window
    {
        get
        {
            // Xlib allocates the list, so it is copied and then handed back with XFree. Only
            // widths are compared to choose the window.
            XQueryTree(display, XDefaultRootWindow(display), out _, out _, out var list, out var count);
            var children = new nint[count];
            Marshal.Copy(list, children, 0, count);
            XFree(list);
            return children.MaxBy(child => GeometryOf(child).Width);
        }
    }

    /// <summary>There is no window manager to do it.</summary>
    public void Focus() => Send(XSetInputFocus(display, Window, RevertToParent, 0));

    /// <summary>In pixels from the upper left of the window.</summary>
    public void MovePointer(int x, int y)
    {
        // XTest counts from the corner of the screen, so the window's place is added: with the
        // window at 100, 50 the point 300, 330 becomes 400, 380.
        var area = GeometryOf(Window);
        Send(XTestFakeMotionEvent(display, -1, area.X + x, area.Y + y, 0));
    }

    public void SetButton(bool isDown) => Send(XTestFakeButtonEvent(display, 1, isDown, 0));

    /// <param name="key">Its X name, such as "Left" or "Escape".</param>
    public void SetKey(string key, bool isDown) =>
        Send(XTestFakeKeyEvent(display, XKeysymToKeycode(display, XStringToKeysym(key)), isDown, 0));

    /// <summary>What a window manager sends when the close button is pressed.</summary>
    public void CloseWindow()
    {
        // An Xlib event is a union as large as 24 longs. In a 64-bit client message, slot 4 is the
        // window, 5 the message type, 6 the item size in bits and 7 the first data item.
        var message = new nint[24];
        message[0] = ClientMessage;
        message[4] = Window;
        message[5] = XInternAtom(display, "WM_PROTOCOLS", false);
        message[6] = 32;
        message[7] = XInternAtom(display, "WM_DELETE_WINDOW", false);
        // With an empty event mask the server delivers the message to the client that created the
        // window.
        Send(XSendEvent(display, Window, false, 0, message));
    }

    public Texture Screenshot()
    {
        var area = GeometryOf(Window);
        var image = XGetImage(display, Window, 0, 0, area.Width, area.Height, -1, ZPixmap);
        // At depth 24 the server stores each pixel in 32 bits, so one int holds one pixel and rows
        // have no padding.
        var pixels = new int[area.Width * area.Height];
        // The pixels' address follows four 32-bit fields.
        Marshal.Copy(Marshal.ReadIntPtr(image, 16), pixels, 0, pixels.Length);
        // This frees the pixels along with the image, so they must have been copied before.
        XDestroyImage(image);
        // X delivers red in the high byte and blue in the low one; the two are swapped and alpha
        // is set to opaque, so 0x00112233 becomes 0xFF332211.
        return new Texture(
            area.Width,
            area.Height,
            Array.ConvertAll(pixels, static p => 0xFF000000 | (uint)(((p & 0xFF) << 16) | (p & 0xFF00) | ((p >> 16) & 0xFF)))
        );
    }

    public void Dispose()
    {
        // Closing still talks to the server, and Xlib by default ends the whole process when its
        // connection breaks, so this comes before the server is stopped.
        XCloseDisplay(display);
        // Asked to end rather than killed, it removes its socket.
        Process.Start("sh", ["-c", $"kill {server.Id}"]).WaitForExit();
        server.WaitForExit();
        server.Dispose();
    }

    [DllImport(X11)]
    private static extern nint XOpenDisplay(string name);

    [DllImport(X11)]
    private static extern void XCloseDisplay(nint display);

    [DllImport(X11)]
    private static extern void XSync(nint display, bool discard);

    [DllImport(X11)]
    private static extern void XFree(nint data);

    [DllImport(X11)]
    private static extern nint XDefaultRootWindow(nint display);

    [DllImport(X11)]
    private static extern void XQueryTree(nint display, nint window, out nint root, out nint parent, out nint children, out int count);

    [DllImport(X11)]
    private static extern void XGetGeometry(
        nint display,
        nint window,
        out nint root,
        out int x,
        out int y,
        out int width,
        out int height,
        out int border,
        out int depth
    );

    [DllImport(X11)]
    private static extern int XSetInputFocus(nint display, nint window, int revertTo, nint time);

    [DllImport(X11)]
    private static extern nint XStringToKeysym(string name);

    /// <summary>
    /// A keycode stands for a key, not a character, so a shifted character needs Shift held as a
    /// key of its own.
    /// </summary>
    [DllImport(X11)]
    private static extern byte XKeysymToKeycode(nint display, nint keysym);

    [DllImport(X11)]
    private static extern nint XInternAtom(nint display, string name, bool onlyIfExists);

    [DllImport(X11)]
    private static extern int XSendEvent(nint display, nint window, bool propagate, nint mask, nint[] message);

    [DllImport(X11)]
    private static extern nint XGetImage(nint display, nint window, int x, int y, int width, int height, nint planes, int format);

    [DllImport(X11)]
    private static extern void XDestroyImage(nint image);

    [DllImport(XTest)]
    private static extern int XTestFakeMotionEvent(nint display, int screen, int x, int y, nint delay);

    [DllImport(XTest)]
    private static extern int XTestFakeButtonEvent(nint display, int button, bool isDown, nint delay);

    [DllImport(XTest)]
    private static extern int XTestFakeKeyEvent(nint display, int keycode, bool isDown, nint delay);

    /// <summary>
    /// The position is relative to the parent. For children of the root that is the screen itself.
    /// </summary>
    private (int X, int Y, int Width, int Height) GeometryOf(nint window)
    {
        XGetGeometry(display, window, out _, out var x, out var y, out var width, out var height, out _, out _);
        return (x, y, width, height);
    }

    /// <summary>
    /// Xlib buffers requests, so XSync sends them and waits until the server has processed them.
    /// The program may still take the input later.
    /// </summary>
    private void Send(int status)
    {
        Assert.NotEqual(0, status);
        XSync(display, false);
    }
}
