namespace Driftrow.Engine.Input;

/// <summary>A player made of code: what is given here arrives with the next picture.</summary>
public sealed class ScriptedInput : IInputSource
{
    private readonly Queue<InputEvent> waiting = new();

    public void Enqueue(InputEvent happened) => waiting.Enqueue(happened);

    public void Poll(Queue<InputEvent> happened)
    {
        while (waiting.TryDequeue(out var next))
            happened.Enqueue(next);
    }
}
