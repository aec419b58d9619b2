using System.IO;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop;

public sealed partial class DesktopGraphicsDevice
{
    private readonly List<string> screenshotPaths = [];

    /// <summary>Whether only frames requested by <see cref="SaveNextFrame"/> are drawn; for tools that run faster than real time.</summary>
    public bool DrawsOnlyScreenshots { get; set; }

    /// <summary>Saves the next rendered frame, including the UI, as a PNG file.</summary>
    public void SaveNextFrame(string path) => screenshotPaths.Add(path);

    private unsafe void SaveScreenshots(int width, int height)
    {
        if (screenshotPaths.Count == 0)
            return;
        var data = Rlgl.ReadScreenPixels(width, height);
        var pixels = new Span<uint>(data, width * height).ToArray();
        Raylib.MemFree(data);
        // The back buffer's alpha channel is meaningless, so make every pixel opaque.
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] |= 0xFF000000;
        var texture = new Texture(width, height, pixels);
        var file = texture.EncodePng();
        foreach (var path in screenshotPaths)
        {
            if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder)
                Directory.CreateDirectory(folder);
            File.WriteAllBytes(path, file);
        }

        screenshotPaths.Clear();
    }
}
