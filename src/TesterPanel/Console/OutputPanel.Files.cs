using System.Globalization;
using System.IO;
using System.Text;

namespace Norvella.TesterGUI;

// Records the log to a file and replays log files. Failures go to the status line, because messages logged from a log listener never reach
// the console.
public sealed partial class OutputPanel
{
    private const FileShare LogFileShare = FileShare.ReadWrite | FileShare.Delete;

    private StreamWriter? logWriter;

    public bool IsRecording => logWriter != null;

    /// <param name="previous">Whether the file begins with the messages that the console already holds.</param>
    /// <returns>Whether a new recording is open now.</returns>
    public bool StartRecordingLog(bool previous)
    {
        if (IsRecording)
        {
            DisplayStatus("Already in record");
            return false;
        }

        var name = (previous ? "Log " : "Partial ") + Clock.Now.ToString("yy-MM-dd HH-mm-ss", CultureInfo.InvariantCulture) + ".log";
        try
        {
            var file = new FileStream(
                Path.Combine(AppInfo.PersistentDataPath, name),
                FileMode.Create,
                FileAccess.Write,
                LogFileShare,
                bufferSize: 0
            );
            // This encoding replaces an unpaired surrogate; the default encoding would throw.
            logWriter = new StreamWriter(file, new UTF8Encoding(encoderShouldEmitUTF8Identifier: false));
            if (previous)
                allMessages.list.ForEach(line => logWriter.WriteLine(line.message));
            logWriter.AutoFlush = true;
        }
        catch (Exception error) when (IsFileError(error))
        {
            CloseRecording();
            DisplayStatus($"Could not record to {name}: {error.Message}");
            return false;
        }

        TesterGUIDocumentHandler.Instance.onApplicationQuitEvent += Finish;
        DisplayStatus($"Wrote {allMessages.Count} messages to {name}, will carry on writing");
        return true;
    }

    public void StopRecordingLog()
    {
        DisplayStatus(IsRecording ? "Stopped recording log." : "Was stopped already.");
        CloseRecording();
    }

    /// <summary>Ends a recording with a final line that marks a normal exit.</summary>
    public void Finish()
    {
        Record("Log closed normally");
        CloseRecording();
    }

    /// <summary>Shows the lines of a file instead of the live messages. The file may be the one being recorded.</summary>
    public void OpenFile(string path)
    {
        if (!File.Exists(path))
        {
            Log.Error("File not found: " + path);
            return;
        }

        Log.Info("Opening file: " + path);
        try
        {
            fileMessages = new MessageList(ReadLines(path));
        }
        catch (Exception error) when (IsFileError(error))
        {
            DisplayStatus($"Could not read {path}: {error.Message}");
            return;
        }

        liveFeed = false;
        ShowCurrentList();
    }

    public void StartLiveFeed()
    {
        liveFeed = true;
        ShowCurrentList();
        DisplayStatus("Live feed started");
    }

    private static bool IsFileError(Exception error) => error is IOException or UnauthorizedAccessException;

    private static string[] ReadLines(string path)
    {
        using var reader = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, LogFileShare));
        var lines = new List<string>();
        while (reader.ReadLine() is { } line)
            lines.Add(line);
        return [.. lines];
    }

    private void Record(string text)
    {
        try
        {
            logWriter?.WriteLine(text);
        }
        catch (Exception error) when (IsFileError(error))
        {
            CloseRecording();
            DisplayStatus($"Recording stopped: {error.Message}");
        }
    }

    private void CloseRecording()
    {
        if (logWriter is not { } writer)
            return;
        logWriter = null;
        TesterGUIDocumentHandler.Instance.onApplicationQuitEvent -= Finish;
        // Every line was flushed when it was written; closing the file itself can't repeat a failed write.
        writer.BaseStream.Dispose();
    }
}
