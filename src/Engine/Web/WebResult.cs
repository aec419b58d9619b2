namespace Driftrow.Engine.Web;

public enum WebResult
{
    InProgress = 0,
    Success = 1,

    /// <summary>No answer: no network, an unknown host, a time-out, a cancelled call.</summary>
    ConnectionError = 2,

    /// <summary>The server answered with a status from 400.</summary>
    ProtocolError = 3,

    /// <summary>The answer came, but could not be read or stored.</summary>
    DataError = 4,
}
