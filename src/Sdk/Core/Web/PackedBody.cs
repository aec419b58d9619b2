using System.IO;
using System.IO.Compression;
using System.Text;
using Driftrow.Engine.Web;

namespace Norvella.Web;

/// <summary>Reads a response body as text, decompressing it if it is still gzip- or deflate-encoded.</summary>
internal static class PackedBody
{
    public static string ReadText(WebCall call)
    {
        var packing = call.ResponseHeaders.GetValueOrDefault("Content-Encoding");
        if (packing is not ("gzip" or "deflate"))
            return call.Text;
        using var packed = new MemoryStream(call.Bytes);
        using Stream unpacked =
            packing == "gzip" ? new GZipStream(packed, CompressionMode.Decompress) : new ZLibStream(packed, CompressionMode.Decompress);
        return new StreamReader(unpacked, Encoding.UTF8).ReadToEnd();
    }
}
