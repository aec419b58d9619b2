using System.IO;

namespace Driftrow.Engine;

/// <summary>Lines of this run in a file, with those of the run before beside it: the log, or another record.</summary>
public sealed class LogFile : IDisposable
{
    private readonly StreamWriter writer;

    public LogFile(string folder, string name = "driftrow")
    {
        Path = System.IO.Path.Combine(folder, $"{name}.log");
        if (File.Exists(Path)) File.Move(Path, System.IO.Path.Combine(folder, $"{name}-previous.log"), overwrite: true);
        writer = new StreamWriter(new FileStream(Path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete))
        {
            // A crash must not swallow the lines that tell of it.
            AutoFlush = true,
        };
    }

    public string Path { get; }

    public void Dispose()
    {
        lock (writer) writer.Dispose();
    }

    public void Write(DateTimeOffset time, string line)
    {
        lock (writer)
        {
            try
            {
                writer.WriteLine($"{time:HH:mm:ss.fff} {line}");
            }
            catch (Exception error) when (error is IOException or ObjectDisposedException)
            {
                // A full disk costs the log, not the game.
                Console.Error.WriteLine($"The log file takes no more lines: {error.Message}");
            }
        }
    }
}
