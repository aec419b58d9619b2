namespace Driftrow.Backend;

public enum ServiceState
{
    Up,

    /// <summary>Calls get no response, as if the server did not exist.</summary>
    Absent,

    /// <summary>Every call fails with status 500.</summary>
    Failing,
}
