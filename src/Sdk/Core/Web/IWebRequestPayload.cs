namespace Norvella.Web;

/// <summary>The body or query string of a web request.</summary>
public interface IWebRequestPayload
{
    string Payload { get; }

    string ContentType { get; }

    string DefaultMethod { get; }

    /// <summary>Whether the payload is appended to the URL instead of sent as the body.</summary>
    bool AttachToUri { get; }

    byte[]? BinaryData { get; }
}
