/*
 * Classifies huts by building type, with Workshop as the fallback kind.
 */
namespace Driftrow.Playtest.Scripted;

internal enum HutInfoKind
{
    Market,
    Barn,
    Workshop,
}
