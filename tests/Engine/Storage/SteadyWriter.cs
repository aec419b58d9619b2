using System.IO;
using System.Threading;
using Driftrow.Engine;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Storage;

/// <summary>An app that writes the time into its preferences in every frame, until it is killed.</summary>
internal static class SteadyWriter
{
    public const string First = "first";
    public const string Second = "second";

    /// <summary>The file that tells when the run began to write and when it last did.</summary>
    public static string TimeFile(string folder) => Path.Combine(folder, "written");

    public static void Run(string folder)
    {
        using var lastWritten = File.OpenHandle(TimeFile(folder), FileMode.OpenOrCreate, FileAccess.Write, FileShare.Read);
        using var pause = new ManualResetEvent(false);
        var host = new Host(new HostBorders { Preferences = new PreferenceFile(folder) });
        if (Preferences.Trouble != PreferenceTrouble.None) throw new InvalidOperationException(Preferences.Trouble.ToString());
        var start = BitConverter.GetBytes(Environment.TickCount64);
        Console.WriteLine("Started");
        while (true)
        {
            var now = Environment.TickCount64;
            Preferences.SetText(First, now.ToString());
            Preferences.SetText("filler" + (now % 50), new string('x', (int)(now % 3000)));
            Preferences.SetText(Second, now.ToString());
            RandomAccess.Write(lastWritten, [.. start, .. BitConverter.GetBytes(now)], 0);
            host.Step(1.0 / 30);
            pause.WaitOne(TimeSpan.FromSeconds(1.0 / 30));
        }
    }
}
