using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.StandIns.Device;

/// <summary>
/// A local HTTP server that receives the browser's redirect after a sign-in. Browsers do not send the URL fragment, so the served page
/// posts its full URL back. Only URLs under a random path are accepted.
/// </summary>
internal sealed class LoopbackListener : IDisposable
{
    private const int MaxRequestBytes = 32 * 1024;

    private const string Page = """
        <!doctype html>
        <html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Driftrow</title>
        <body style="margin:0;height:100vh;display:grid;place-items:center;
            background:linear-gradient(#52cde0,#b5f1ec);font:600 24px ui-rounded,sans-serif">
        <p id="note" style="padding:32px 48px;border:5px solid #fff;border-radius:34px;background:#fdf1da;
            color:#6a3d22;box-shadow:0 8px 22px #14303c50">Signing in…</p>
        <script>
        const link = location.href, say = text => document.getElementById("note").textContent = text;
        history.replaceState(null, "", location.pathname);
        fetch(location.pathname, { method: "POST", body: link }).then(
          () => say("You can go back to the game"), () => say("The game is not waiting for this sign-in any more"));
        </script>
        """;

    private readonly TcpListener server;
    private readonly CancellationTokenSource stop = new();
    private readonly string path = "/" + RandomNumberGenerator.GetHexString(32, lowercase: true);
    private readonly Action<string> received;

    /// <param name="port">0 for any free port.</param>
    /// <param name="received">Called with each link, on a worker thread.</param>
    /// <exception cref="SocketException">The port is in use.</exception>
    public LoopbackListener(int port, Action<string> received)
    {
        this.received = received;
        server = new TcpListener(IPAddress.Loopback, port);
        server.Start();
        Address = $"http://{server.LocalEndpoint}{path}";
        _ = Task.Run(Accept);
    }

    /// <summary>Links that begin with this address are received.</summary>
    public string Address { get; }

    public void Dispose()
    {
        stop.Cancel();
        server.Dispose();
    }

    private static bool IsConnectionEnd(Exception error) =>
        error is OperationCanceledException or IOException or SocketException or InvalidOperationException;

    private async Task Accept()
    {
        try
        {
            while (true)
                _ = Serve(await server.AcceptTcpClientAsync(stop.Token));
        }
        catch (Exception error) when (IsConnectionEnd(error))
        {
            // The listener was disposed.
        }
    }

    private async Task Serve(TcpClient client)
    {
        using var connection = client;
        try
        {
            var stream = client.GetStream();
            if (await Read(stream) is not var (verb, target, body))
                return;
            var isPage = verb == "GET" && target.StartsWith(path, StringComparison.Ordinal);
            var isLink = verb == "POST" && body.StartsWith(Address, StringComparison.Ordinal);
            if (isLink)
                received(body);
            await stream.WriteAsync(Response(isPage || isLink ? "200 OK" : "404 Not Found", isPage ? Page : ""));
        }
        catch (Exception error) when (IsConnectionEnd(error))
        {
            // The browser closed the connection.
        }
    }

    /// <summary>Reads one request; returns null if it is truncated, too long or not HTTP.</summary>
    private async Task<(string Verb, string Target, string Body)?> Read(NetworkStream stream)
    {
        var buffer = new byte[MaxRequestBytes];
        var length = 0;
        while (length < buffer.Length && await stream.ReadAsync(buffer.AsMemory(length), stop.Token) is > 0 and var read)
        {
            length += read;
            if (Encoding.Latin1.GetString(buffer, 0, length).Split("\r\n\r\n", 2) is not [var head, var body])
                continue;
            var lines = head.Split("\r\n");
            var declared = Array.Find(lines, static line => line.StartsWith("Content-Length:", StringComparison.OrdinalIgnoreCase));
            if (int.TryParse(declared?.Split(':')[1], out var expected) && body.Length < expected)
                continue;
            return lines[0].Split(' ') is [var verb, var target, _] ? (verb, target, body) : null;
        }

        return null;
    }

    private static byte[] Response(string status, string html) =>
        Encoding.UTF8.GetBytes(
            $"HTTP/1.1 {status}\r\nContent-Type: text/html; charset=utf-8\r\nContent-Length: {Encoding.UTF8.GetByteCount(html)}\r\n"
                + $"Cache-Control: no-store\r\nConnection: close\r\n\r\n{html}"
        );
}
