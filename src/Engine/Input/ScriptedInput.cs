namespace Driftrow.Engine.Input;

/// <summary>An input source fed by code. Queued events arrive with the next rendered frame.</summary>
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
