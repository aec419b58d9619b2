/*
 * Selects the test in Condition.IsMet, where Fired compares exactly as Equal does.
 */
namespace Driftrow.Engine.Animation;

public enum Comparison
{
    Equal,
    Above,
    Below,
    Fired,
}
