using System.IO;
using System.Text;
using Driftrow.Engine.Json;
using Driftrow.Engine.Storage;

namespace Driftrow.Engine.Desktop.Window;

/// <summary>The window's size and position, saved in a file between runs.</summary>
internal sealed class WindowPlacement
{
    public int x;
    public int y;
    public int width;
    public int height;
    public bool fullScreen;

    public static WindowPlacement? Read(string path)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            var saved = RecordJson.Read<WindowPlacement>(File.ReadAllText(path));
            return saved is { width: >= DesktopWindow.MinimumSide, height: >= DesktopWindow.MinimumSide } ? saved : null;
        }
        catch (Exception error) when (error is IOException or FormatException)
        {
            // Fall back to the default size and position.
            return null;
        }
    }

    public void Write(string path) => SafeFile.WriteIfPossible(path, Encoding.UTF8.GetBytes(RecordJson.Write(this)));
}
