namespace Norvella.Firebase;

/// <summary>Push messages from the publisher. This service is optional.</summary>
[ServiceIdentifyingType]
public interface IFirebaseMessagingService : ICoreService
{
    /// <summary>Raised with each new <see cref="Token"/>.</summary>
    event Action<string>? TokenReceived;

    /// <summary>The push token of this installation; null until it has been received.</summary>
    string? Token { get; }
}
