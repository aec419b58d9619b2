namespace Norvella.Web;

/// <summary>What a web request carries.</summary>
public interface IWebRequestPayload
{
    string Payload { get; }

    string ContentType { get; }

    string DefaultMethod { get; }

    /// <summary>Whether the payload belongs to the address instead of the body.</summary>
    bool AttachToUri { get; }

    byte[]? BinaryData { get; }
}
