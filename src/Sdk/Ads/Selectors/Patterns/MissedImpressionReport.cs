/*
 * Holds the facts about one replaced impression and turns them into event parameters.
 * ParametersLoader reads the reason for the event name and then sends the dictionary.
 */
using System.Globalization;

namespace Norvella.Advertisements.Selectors;

/// <summary>A cross-promotion impression that replaced the mediation provider which the selector had chosen.</summary>
public sealed class MissedImpressionReport(
    float realtimeSinceStartup,
    string? placement,
    Type providerType,
    string adUnitName,
    SelectionReason reason
)
{
    public bool wasOfflineFillCp;

    /// <summary>
    /// Can be changed until the report is sent; the event name and the "reason" parameter both use
    /// the value at that time.
    /// </summary>
    public SelectionReason CrossPromoSelectionReason { get; set; } = reason;

    /// <summary>The parameters of the analytics event.</summary>
    public Dictionary<string, object?> ToDictionary()
    {
        var unit = adUnitName.Replace("AdResult", "", StringComparison.Ordinal);
        return new Dictionary<string, object?>
        {
            ["providerType"] = providerType.Name,
            ["adPlacement"] = placement ?? "",
            ["adUnitName"] = unit.StartsWith('I') ? unit[1..] : unit,
            ["timeSinceStartup"] = realtimeSinceStartup.ToString(CultureInfo.InvariantCulture),
            ["reason"] = CrossPromoSelectionReason.ToString(),
            ["wasOfflineFillCp"] = wasOfflineFillCp.ToString(),
        };
    }
}
