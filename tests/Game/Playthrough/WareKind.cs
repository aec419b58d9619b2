namespace Driftrow.Tests.Playthrough;

internal enum WareKind
{
    Helper,
    Recipe,

    /// <summary>A better sale price.</summary>
    Price,

    /// <summary>A faster helper or workshop.</summary>
    Improvement,
}
