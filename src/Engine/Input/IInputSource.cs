namespace Driftrow.Engine.Input;

/// <summary>A source of pointer and keyboard events.</summary>
public interface IInputSource
{
    /// <summary>Enqueues the events since the last call, in order. Called once per rendered frame.</summary>
    void Poll(Queue<InputEvent> events);
}
