using System.IO;

namespace Driftrow.Engine;

/// <summary>
/// A log file for this run; the last run's is kept as "NAME-previous.log". On reaching <see cref="MaxBytes"/> the file is moved to
/// "NAME-earlier.log" and starts again. If it can't be created or written, that is reported once on the console and further lines are
/// dropped.
/// </summary>
public sealed class LogFile : IDisposable
{
    public const int MaxBytes = 4 * 1024 * 1024;

    private readonly object syncRoot = new();
    private readonly string earlierPath;
    private StreamWriter? writer;

    public LogFile(string folder, string name = "driftrow")
    {
        Path = System.IO.Path.Combine(folder, $"{name}.log");
        earlierPath = System.IO.Path.Combine(folder, $"{name}-earlier.log");
        StartNewFile(moveOldTo: System.IO.Path.Combine(folder, $"{name}-previous.log"));
    }

    public string Path { get; }

    public void Dispose()
    {
        lock (syncRoot)
        {
            writer?.BaseStream.Dispose();
            writer = null;
        }
    }

    public void Write(DateTimeOffset time, string line)
    {
        lock (syncRoot)
        {
            if (writer?.BaseStream.Position >= MaxBytes)
                StartNewFile(moveOldTo: earlierPath);
            try
            {
                writer?.WriteLine($"{time:HH:mm:ss.fff} {line}");
            }
            catch (IOException error)
            {
                Disable(error);
            }
        }
    }

    private void StartNewFile(string moveOldTo)
    {
        Dispose();
        try
        {
            if (File.Exists(Path))
                File.Move(Path, moveOldTo, overwrite: true);
            // Unbuffered, so that the last lines before a crash are not lost.
            var file = new FileStream(Path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
            writer = new StreamWriter(file) { AutoFlush = true };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Disable(error);
        }
    }

    private void Disable(Exception error)
    {
        Console.Error.WriteLine($"{System.IO.Path.GetFileName(Path)} is not written: {error.Message}");
        Dispose();
    }
}
