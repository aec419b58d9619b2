using System.Diagnostics;
using System.IO;

namespace Driftrow.Tests.Gallery;

/// <summary>In a project of its own, so that it runs beside the other long tests.</summary>
public sealed class GalleryTests
{
    [Fact]
    public void Every_page_of_the_gallery_is_drawn_without_an_error()
    {
        var folder = OutFolder.Make("gallery");
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Gallery.dll"), "--all", folder, "1.5"])
        {
            RedirectStandardOutput = true,
        };
        using var gallery = Process.Start(start)!;
        var output = gallery.StandardOutput.ReadToEnd();
        gallery.WaitForExit();

        Assert.True(gallery.ExitCode == 0, output);
        Assert.True(File.Exists(Path.Combine(folder, "all scenes.png")));
    }
}
