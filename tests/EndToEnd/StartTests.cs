/*
 * Runs the real program on a virtual screen until it ends by itself, and checks its exit code, its
 * last line on the error stream and what it leaves on disk. Each test prepares files, calls Start,
 * and then looks at the folders. Start points the program at this instance's screen and folders
 * through environment variables, so several starts within one test share them.
 */
using System.Diagnostics;
using System.IO;
using System.Runtime.Versioning;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.EndToEnd;

/// <summary>What the real program does with the files that it finds at its start.</summary>
[SupportedOSPlatform("linux")]
public sealed class StartTests : IDisposable
{
    private const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    private readonly Folders folders = Folders.Temporary();
    private readonly VirtualScreen screen = new();

    private string PlayerFolder => Path.Combine(folders.UserData, "Driftrow");

    private string SystemTemp => folders.Cache;

    public void Dispose() => screen.Dispose();

    [ScreenFact]
    public void The_program_closes_its_folder_to_other_users_and_touches_no_other()
    {
        // The mode is set after creation because the umask could take bits away from one given at
        // creation. The folder begins as octal 741 and must end as 700.
        Directory.CreateDirectory(PlayerFolder).UnixFileMode = OwnerOnly | UnixFileMode.GroupRead | UnixFileMode.OtherExecute;
        Assert.Equal(0, Start(AppContext.BaseDirectory).ExitCode);
        Assert.Equal(OwnerOnly, File.GetUnixFileMode(PlayerFolder));
        Assert.Equal([PlayerFolder], Directory.GetFileSystemEntries(folders.UserData));
        Assert.Empty(Directory.GetDirectories(SystemTemp, "driftrow*"));
    }

    [ScreenFact]
    public void A_damaged_or_missing_font_ends_the_start_with_one_sentence()
    {
        // The font is cut short and deleted under this folder, not under AppContext.BaseDirectory,
        // from which the other test starts.
        var program = new ProgramCopy().Folder;
        var font = Path.Combine(program, "assets", "fonts", "Fredoka-SemiBold.ttf");
        File.WriteAllBytes(font, File.ReadAllBytes(font)[..3000]);
        Assert.Equal((1, "Driftrow can't start. The font assets/fonts/Fredoka-SemiBold.ttf is damaged."), Start(program));
        File.Delete(font);
        Assert.Equal((1, "Driftrow can't start. The font assets/fonts/Fredoka-SemiBold.ttf is missing."), Start(program));
        // Nothing in this test creates the folder, so even a start that fails must have made it,
        // with the owner's rights only.
        Assert.Equal(OwnerOnly, File.GetUnixFileMode(PlayerFolder));
    }

    /// <summary>Runs the program until the player stands on the raft. Sound drivers may write to the console before it does.</summary>
    private (int ExitCode, string? LastError) Start(string program)
    {
        using var process = Process.Start(
            new ProcessStartInfo("dotnet", [Path.Combine(program, "Driftrow.dll"), "--ready"])
            {
                RedirectStandardError = true,
                Environment =
                {
                    ["DISPLAY"] = screen.Name,
                    ["WAYLAND_DISPLAY"] = null,
                    ["XDG_DATA_HOME"] = folders.UserData,
                    ["TMPDIR"] = SystemTemp,
                },
            }
        )!;
        string? lastError = null;
        // A null line marks the end of the stream and must not wipe out the last real one: "a",
        // "b", null leaves "b".
        process.ErrorDataReceived += (_, line) => lastError = line.Data ?? lastError;
        process.BeginErrorReadLine();
        if (!process.WaitForExit(TimeSpan.FromMinutes(5)))
            process.Kill();
        // Only the overload without a time limit also waits until the redirected error stream has
        // been read to its end; without it, lastError could still lack the final line.
        process.WaitForExit();
        return (process.ExitCode, lastError);
    }
}
