using System.IO;

namespace Driftrow.Tests;

/// <summary>The repository's folder "out", where tests leave pictures for people to look at.</summary>
internal static class OutFolder
{
    public static string Make(string name)
    {
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(root.FullName, "Driftrow.slnx")))
            root = root.Parent!;
        return Directory.CreateDirectory(Path.Combine(root.FullName, "out", name)).FullName;
    }
}
