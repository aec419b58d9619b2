using System.Globalization;
using Driftrow.Engine.Native;

namespace Norvella.Advertisements.AlMax;

/// <summary>Describes a loaded ad. Revenue is in dollars per impression.</summary>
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
