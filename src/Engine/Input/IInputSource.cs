namespace Driftrow.Engine.Input;

/// <summary>Where pointer and keys come from.</summary>
public interface IInputSource
{
    /// <summary>Adds what happened since the last call, in order. Called once for each picture of the display.</summary>
    void Poll(Queue<InputEvent> happened);
}
