namespace Driftrow.StandIns.Consent;

public enum ConsentLayer
{
    /// <summary>The short consent request with its buttons.</summary>
    Summary,

    /// <summary>One switch for each service.</summary>
    Details,
}
