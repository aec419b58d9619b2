/*
 * Lists the cross-promotion modes; explicit numbers keep values stable under reordering.
 */
namespace Norvella.Advertisements.Selectors;

public enum CrossPromoAdMode
{
    Disabled = 0,
    NoFillOnly = 1,
    Interval = 2,
}
