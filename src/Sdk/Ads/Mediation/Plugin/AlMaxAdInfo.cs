using System.Globalization;
using Driftrow.Engine.Native;

namespace Norvella.Advertisements.AlMax;

/// <summary>One loaded ad. The revenue is what a show of it earns, in dollars.</summary>
public sealed record AlMaxAdInfo(
    string? AdUnitId,
    string? NetworkName,
    string? CreativeIdentifier,
    string? Placement,
    double Revenue,
    string? AdFormat
)
{
    public override string ToString() =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"adUnitId {AdUnitId} networkName {NetworkName} creativeIdentifier {CreativeIdentifier} placement {Placement} revenue {Revenue}"
        );

    internal static AlMaxAdInfo? Read(NativeObject? info) =>
        info == null
            ? null
            : new AlMaxAdInfo(
                info.Get<string>("adUnitId"),
                info.Get<string>("networkName"),
                info.Get<string>("creativeIdentifier"),
                info.Get<string>("placement"),
                info.Get<double>("revenue"),
                info.Get<string>("adFormat")
            );
}
