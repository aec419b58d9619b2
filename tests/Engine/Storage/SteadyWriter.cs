using System.IO;
using System.Threading;
using Driftrow.Engine;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Storage;

/// <summary>
/// An app that writes the number of the frame into its preferences, frame after frame, until it is killed. Its frames
/// wait for the same disk as the preferences do, so a slow machine holds up both alike.
/// </summary>
internal static class SteadyWriter
{
    public const int Rate = 30;
    public const string First = "first";
    public const string Second = "second";

    /// <summary>The file that tells with which frame the run began and which was its last.</summary>
    public static string FrameFile(string folder) => Path.Combine(folder, "frames");

    /// <summary>The first and the last frame of the latest run; zeros before any.</summary>
    public static (long Began, long Last) ReadFrames(string folder)
    {
        var file = new FileInfo(FrameFile(folder));
        if (file is not { Exists: true, Length: 2 * sizeof(long) })
            return default;
        var frames = File.ReadAllBytes(file.FullName);
        return (BitConverter.ToInt64(frames), BitConverter.ToInt64(frames, sizeof(long)));
    }

    /// <summary>Tells each frame by a line of the output.</summary>
    public static void Run(string folder)
    {
        var began = ReadFrames(folder).Last + 1;
        using var frames = File.OpenHandle(FrameFile(folder), FileMode.OpenOrCreate, FileAccess.Write, FileShare.Read);
        using var pause = new ManualResetEvent(false);
        var host = new Host(new HostPlatform { Preferences = new PreferenceFile(folder) });
        if (Preferences.Problem != PreferenceProblem.None)
            throw new InvalidOperationException(Preferences.Problem.ToString());
        for (var frame = began; ; frame++)
        {
            Preferences.SetText(First, frame.ToString());
            Preferences.SetText("filler" + (frame % 50), new string('x', (int)(frame * 97 % 3000)));
            Preferences.SetText(Second, frame.ToString());
            RandomAccess.Write(frames, [.. BitConverter.GetBytes(began), .. BitConverter.GetBytes(frame)], 0);
            RandomAccess.FlushToDisk(frames);
            host.Step(1.0 / Rate);
            Console.WriteLine(frame);
            pause.WaitOne(TimeSpan.FromSeconds(1.0 / Rate));
        }
    }
}
