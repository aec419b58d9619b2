namespace Driftrow.Playtest.Scripted;

internal enum OptionalActivity
{
    /// <summary>The price of most offers.</summary>
    Film,

    /// <summary>To the bonus island.</summary>
    Trip,
}
