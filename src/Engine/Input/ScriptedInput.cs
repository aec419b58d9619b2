namespace Driftrow.Engine.Input;

/// <summary>An input source fed by code. Queued events arrive with the next rendered frame.</summary>
public sealed class ScriptedInput : IInputSource
{
    private readonly Queue<InputEvent> pending = new();

    public void Enqueue(InputEvent inputEvent) => pending.Enqueue(inputEvent);

    public void Poll(Queue<InputEvent> events)
    {
        while (pending.TryDequeue(out var next))
            events.Enqueue(next);
    }
}
