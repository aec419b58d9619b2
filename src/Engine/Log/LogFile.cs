using System.IO;

namespace Driftrow.Engine;

/// <summary>
/// Lines of this run in a file, with those of the run before beside it: the log, or another record. The file is optional:
/// when it can't be made or written, the console is told once and the lines are dropped.
/// </summary>
public sealed class LogFile : IDisposable
{
    private readonly object guard = new();
    private StreamWriter? writer;

    public LogFile(string folder, string name = "driftrow")
    {
        Path = System.IO.Path.Combine(folder, $"{name}.log");
        try
        {
            if (File.Exists(Path)) File.Move(Path, System.IO.Path.Combine(folder, $"{name}-previous.log"), overwrite: true);
            // Unbuffered, since a crash must not swallow the lines that tell of it.
            writer = new StreamWriter(new FileStream(Path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0)) { AutoFlush = true };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            GiveUp(error);
        }
    }

    public string Path { get; }

    public void Dispose()
    {
        lock (guard)
        {
            writer?.BaseStream.Dispose();
            writer = null;
        }
    }

    public void Write(DateTimeOffset time, string line)
    {
        lock (guard)
        {
            try
            {
                writer?.WriteLine($"{time:HH:mm:ss.fff} {line}");
            }
            catch (IOException error)
            {
                GiveUp(error);
            }
        }
    }

    private void GiveUp(Exception error)
    {
        Console.Error.WriteLine($"{System.IO.Path.GetFileName(Path)} is not written: {error.Message}");
        Dispose();
    }
}
