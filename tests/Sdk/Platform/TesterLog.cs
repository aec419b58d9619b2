using Driftrow.Engine.Ui;
using Norvella.TesterGUI;

namespace Driftrow.Tests.Sdk;

/// <summary>The messages of a tester page, one below the other.</summary>
internal sealed class TesterLog : ILogFoldout
{
    private readonly UiElement lines = UiBuilder.Column();

    public bool LogTimes { get; set; }

    public int Capacity { get; set; }

    public Foldout Foldout => throw new NotSupportedException();

    public UiElement GetViewElement() => lines;

    public void Log(string message) => lines.Put(UiBuilder.Text(message));

    public void Clear() => lines.Clear();

    public void LogIncoming(string message) => Log("< " + message);

    public void LogSent(string message) => Log("> " + message);
}
