using System.IO;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.EndToEnd;

/// <summary>A copy of the built program, whose data files a test may change.</summary>
internal sealed class ProgramCopy
{
    public ProgramCopy()
    {
        foreach (var file in Directory.EnumerateFiles(AppContext.BaseDirectory, "*", SearchOption.AllDirectories))
        {
            var target = Path.Combine(Folder, Path.GetRelativePath(AppContext.BaseDirectory, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target);
        }
    }

    public string Folder { get; } = Folders.Temporary().Cache;

    /// <summary>Switches the panel on by its remote value, as the publisher can for a public build.</summary>
    public ProgramCopy WithTesterPanel() =>
        Replace("StandIns/remote-values.json", "\"testergui_enabled\": \"\"", "\"testergui_enabled\": \"true\"");

    public ProgramCopy Replace(string asset, string text, string replacement)
    {
        var path = Path.Combine(Folder, "assets", asset);
        Assert.Contains(text, File.ReadAllText(path));
        File.WriteAllText(path, File.ReadAllText(path).Replace(text, replacement));
        return this;
    }
}
