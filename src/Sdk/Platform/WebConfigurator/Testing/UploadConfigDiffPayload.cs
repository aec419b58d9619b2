/*
 * Wraps the patch text as a raw POST body; the text and its UTF-8 bytes come from the same string.
 */
using System.Text;
using Norvella.Web;

namespace Norvella.WebConfigurator.Testing;

public sealed class UploadConfigDiffPayload(string payload) : IWebRequestPayload
{
    public string Payload { get; } = payload;

    public string ContentType => "application/octet-stream";

    public string DefaultMethod => "POST";

    public bool AttachToUri => false;

    public byte[] BinaryData { get; } = Encoding.UTF8.GetBytes(payload);
}
