namespace Norvella;

/// <summary>Fetches remote patches and applies them to the configuration. It is started before the services.</summary>
public interface IRemoteConfigHandler
{
    /// <summary>Whether the start of the services may wait for the handler.</summary>
    bool IsAwaitable { get; }

    /// <param name="finished">Called when the handler has finished updating the configuration.</param>
    void Initialize(Action? finished);

    /// <param name="finished">Called when the handler has stopped.</param>
    void Deinitialize(Action? finished);
}
