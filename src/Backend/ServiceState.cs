namespace Driftrow.Backend;

public enum ServiceState
{
    Up,

    /// <summary>Calls get no answer, as if the server did not exist.</summary>
    Absent,

    /// <summary>Every call is answered with status 500.</summary>
    Failing,
}
