namespace Driftrow.StandIns.Consent;

public enum ConsentLayer
{
    /// <summary>The short question with the ways to answer it.</summary>
    Summary,

    /// <summary>One switch for each service.</summary>
    Details,
}
