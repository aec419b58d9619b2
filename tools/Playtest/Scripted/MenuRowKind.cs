namespace Driftrow.Playtest.Scripted;

internal enum MenuRowKind
{
    Helper,
    Recipe,

    /// <summary>A better sale price.</summary>
    Price,

    /// <summary>A faster helper or workshop.</summary>
    Improvement,
}
