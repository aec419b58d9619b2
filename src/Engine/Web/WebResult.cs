namespace Driftrow.Engine.Web;

public enum WebResult
{
    InProgress = 0,
    Success = 1,

    /// <summary>No response: no network, an unknown host, a timeout or a cancelled call.</summary>
    ConnectionError = 2,

    /// <summary>The server responded with a status of 400 or above; for a download to a file, 300 or above.</summary>
    ProtocolError = 3,

    /// <summary>The response could not be read or stored.</summary>
    DataError = 4,
}
