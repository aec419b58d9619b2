namespace Norvella.Firebase;

/// <summary>Push messages from the publisher. The app works without such a service.</summary>
[ServiceIdentifyingType]
public interface IFirebaseMessagingService : ICoreService
{
    /// <summary>Raised with each new <see cref="Token"/>.</summary>
    event Action<string>? TokenReceived;

    /// <summary>The address of this install; null until it is known.</summary>
    string? Token { get; }
}
