using Driftrow.Engine.Ui;

namespace Norvella.TesterGUI;

/// <summary>A foldout that lists the most recent messages.</summary>
public interface ILogFoldout : IGetViewElement
{
    bool LogTimes { get; set; }

    /// <summary>How many entries are kept.</summary>
    int Capacity { get; set; }

    Foldout Foldout { get; }

    void Log(string message);

    void Clear();

    void LogIncoming(string message);

    void LogSent(string message);
}
