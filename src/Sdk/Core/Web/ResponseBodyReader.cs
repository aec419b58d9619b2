/*
 * Gives WebRequest the response body as text, using the call's own text unless the
 * Content-Encoding header names a compression that has to be undone first.
 */
using System.IO;
using System.IO.Compression;
using System.Text;
using Driftrow.Engine.Web;

namespace Norvella.Web;

/// <summary>Reads a response body as text, decompressing it if it is still gzip- or deflate-encoded.</summary>
internal static class ResponseBodyReader
{
    public static string ReadText(WebCall call)
    {
        var contentEncoding = call.ResponseHeaders.GetValueOrDefault("Content-Encoding");
        if (contentEncoding is not ("gzip" or "deflate"))
            return call.Text;
        // Deflate in HTTP means zlib-wrapped data, hence ZLibStream. Corrupt data throws
        // InvalidDataException, which WebRequest turns into a failure.
        using var compressed = new MemoryStream(call.Bytes);
        using Stream decompressed =
            contentEncoding == "gzip"
                ? new GZipStream(compressed, CompressionMode.Decompress)
                : new ZLibStream(compressed, CompressionMode.Decompress);
        return new StreamReader(decompressed, Encoding.UTF8).ReadToEnd();
    }
}
