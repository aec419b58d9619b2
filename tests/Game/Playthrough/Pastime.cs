namespace Driftrow.Tests.Playthrough;

internal enum Pastime
{
    /// <summary>The price of most offers.</summary>
    Film,

    /// <summary>To the bonus island.</summary>
    Trip,
}
