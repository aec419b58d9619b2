/*
 * Supplies the boosts that do not depend on a resource, with the texts and icons to show for them.
 * The income texts take their number from SaleBuilding through IncomeFactor, formatted with a
 * decimal point in every locale. The x2 and x1.5 of the others are plain text and must be edited
 * by hand if those effects change.
 */
using System.Globalization;
using Driftrow.Widgets;

namespace Driftrow.Content.Interface;

/// <summary>The fixed boosts. The harvest boosts for single resources are generated from the resources instead.</summary>
internal static class BoostTable
{
    /// <summary>The income boost's multiplier as every text shows it.</summary>
    public static readonly string IncomeFactor = SaleBuilding.TotalIncomeBoost.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Creates new objects on each call, so two calls never return the same instances.
    /// </summary>
    public static IEnumerable<TimedUpgrade> All() =>
        [
            new()
            {
                id = "harvest_ALL",
                name = "Golden Harvest",
                icon = Icons.Of("harvest"),
                affectDescription = "x2 Harvest",
                longDescription = "Everything you harvest counts twice.",
            },
            new()
            {
                id = "income",
                name = "Happy Customers",
                icon = Icons.Of("coin"),
                affectDescription = $"x{IncomeFactor} Income",
                longDescription = $"Your goods sell for {IncomeFactor} times as much.",
            },
            new()
            {
                id = "speed",
                name = "Fresh Breeze",
                icon = Icons.Of("shoe"),
                affectDescription = "x1.5 Speed",
                longDescription = "You walk 50% faster.",
            },
        ];
}
