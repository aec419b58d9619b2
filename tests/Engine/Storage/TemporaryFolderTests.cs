/*
 * Checks that claiming a temporary folder clears out those named after ended processes without
 * following symbolic links. The photos folder is the bait: links lead to it, and it holds an album
 * named like an ended process, which a cleaner that went through a link would delete.
 */
using System.IO;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Storage;

public sealed class TemporaryFolderTests
{
    /// <summary>Higher than any process id.</summary>
    private const string EndedProcess = "2000000001";

    [Fact]
    public void Folders_of_ended_processes_are_removed_but_nothing_behind_a_link()
    {
        // Windows lets only administrators create links.
        if (OperatingSystem.IsWindows())
            return;
        var root = Folders.Temporary().Cache;
        var photos = Path.Combine(root, "photos");
        var album = Directory.CreateDirectory(Path.Combine(photos, EndedProcess)).FullName;
        var parent = Path.Combine(root, "temporary");
        Directory.CreateDirectory(Path.Combine(parent, EndedProcess));
        Directory.CreateSymbolicLink(Path.Combine(parent, EndedProcess, "link"), photos);
        // Here the entry itself is a link; above, the link lies inside a real folder.
        Directory.CreateSymbolicLink(Path.Combine(parent, "2000000002"), photos);

        Assert.StartsWith(parent, TemporaryFolder.Claim(parent));
        Assert.Empty(Directory.GetFileSystemEntries(parent));

        var link = Directory.CreateSymbolicLink(Path.Combine(root, "link"), photos).FullName;
        // If the parent is itself a link, the claim must lead elsewhere.
        var substitute = TemporaryFolder.Claim(link);
        Assert.DoesNotContain(link, substitute);
        Directory.Delete(substitute);
        Assert.True(Directory.Exists(album));
    }
}
