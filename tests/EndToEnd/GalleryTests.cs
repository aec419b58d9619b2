/*
 * Runs the gallery as a process of its own on a virtual screen, and judges it by its exit code and
 * the overview picture it leaves. What it printed becomes the failure message.
 */
using System.Diagnostics;
using System.IO;

namespace Driftrow.Tests.EndToEnd;

public sealed class GalleryTests
{
    [ScreenFact]
    public void Every_page_of_the_gallery_is_drawn_without_an_error()
    {
        using var screen = new VirtualScreen();
        var folder = Path.Combine(PictureSeries.OutFolder, "gallery");
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Gallery.dll"), "--all", folder, "2"])
        {
            RedirectStandardOutput = true,
            Environment = { ["DISPLAY"] = screen.Name, ["WAYLAND_DISPLAY"] = null },
        };
        using var gallery = Process.Start(start)!;
        // Must come before WaitForExit: a child that fills the pipe while nobody reads would never
        // exit.
        var output = gallery.StandardOutput.ReadToEnd();
        gallery.WaitForExit();

        Assert.True(gallery.ExitCode == 0, output);
        Assert.True(File.Exists(Path.Combine(folder, "all scenes.png")));
    }
}
