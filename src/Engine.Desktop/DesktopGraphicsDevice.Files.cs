using System.IO;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop;

public sealed partial class DesktopGraphicsDevice
{
    private readonly List<string> wanted = [];

    /// <summary>For tools that run faster than real time: only frames asked for by <see cref="SaveNext"/> are drawn.</summary>
    public bool DrawsOnlyScreenshots { get; set; }

    /// <summary>Writes the next picture of the window, interface included, to a PNG file.</summary>
    public void SaveNext(string path) => wanted.Add(path);

    private unsafe void SavePictures(int width, int height)
    {
        if (wanted.Count == 0)
            return;
        var data = Rlgl.ReadScreenPixels(width, height);
        var pixels = new Span<uint>(data, width * height).ToArray();
        Raylib.MemFree(data);
        // What shows through in the window's own memory is of no meaning.
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] |= 0xFF000000;
        var texture = new Texture(width, height, pixels);
        var file = texture.EncodePng();
        foreach (var path in wanted)
        {
            if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder)
                Directory.CreateDirectory(folder);
            File.WriteAllBytes(path, file);
        }

        wanted.Clear();
    }
}
