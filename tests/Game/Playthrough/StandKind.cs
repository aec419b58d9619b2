/*
 * Sorts huts by role; VisitHuts seeks unknown prices only at a Market.
 */
namespace Driftrow.Tests.Playthrough;

internal enum StandKind
{
    Market,
    Barn,
    Workshop,
}
