using System.IO;
using System.Net;

namespace Driftrow.Tests.EndToEnd;

/// <summary>The internet sockets that a process holds, from Linux's /proc.</summary>
internal static class ProcessSockets
{
    private static readonly string[] tables = ["tcp", "tcp6", "udp", "udp6"];

    /// <summary>A listening socket has the remote port 0.</summary>
    public static List<(IPEndPoint Local, IPEndPoint Remote)> Of(int process)
    {
        var held = Directory.GetFileSystemEntries($"/proc/{process}/fd").Select(static entry => new FileInfo(entry).LinkTarget).ToHashSet();
        return
        [
            .. from table in tables.Select(table => $"/proc/{process}/net/{table}").Where(File.Exists)
            from line in File.ReadLines(table).Skip(1)
            let columns = line.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            where held.Contains($"socket:[{columns[9]}]")
            select (Parse(columns[1]), Parse(columns[2])),
        ];
    }

    /// <summary>The address is written as little-endian words of four bytes.</summary>
    private static IPEndPoint Parse(string text)
    {
        var parts = text.Split(':');
        var address = new IPAddress([.. Convert.FromHexString(parts[0]).Chunk(4).SelectMany(Enumerable.Reverse)]);
        return new IPEndPoint(address.IsIPv4MappedToIPv6 ? address.MapToIPv4() : address, Convert.ToInt32(parts[1], 16));
    }
}
