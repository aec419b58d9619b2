namespace Norvella;

/// <summary>Brings remote changes into the configuration; started before the services.</summary>
public interface IRemoteConfigHandler
{
    /// <summary>Whether the start of the services may wait for the handler.</summary>
    bool IsAwaitable { get; }

    /// <param name="finished">Called when the handler has done its work on the configuration.</param>
    void Initialize(Action? finished);

    /// <param name="finished">Called when the handler has stopped.</param>
    void Deinitialize(Action? finished);
}
