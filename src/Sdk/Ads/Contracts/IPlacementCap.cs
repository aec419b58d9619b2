/*
 * Tells whether a placement, given by name, is capped.
 */
namespace Norvella.Advertisements;

public interface IPlacementCap
{
    bool IsCapped(string placement);
}
