using System.Text.Json;

namespace Driftrow.Backend.Configuration;

/// <summary>The content of "diffs.json". A diff is a patch of the SDK's configuration.</summary>
/// <param name="ApplicationId">The app that the request by name must name.</param>
/// <param name="VersionConfigUuids">The uploaded configurations that the other request may name.</param>
/// <param name="ModifiedAt">Sent along with every diff.</param>
/// <param name="GroupDiff">The diff of everybody who is not in the experiment.</param>
/// <param name="TesterExperiment">One diff for each group of testers; the groups share the seeds evenly.</param>
public sealed record DiffCatalog(
    string ApplicationId,
    string[] VersionConfigUuids,
    DateTime ModifiedAt,
    JsonElement GroupDiff,
    JsonElement[] TesterExperiment
)
{
    internal JsonElement Choose(DiffQuery query) =>
        query.IsTester && TesterExperiment.Length > 0
            ? TesterExperiment[(int)(query.PlayerSeed!.Value * TesterExperiment.Length)]
            : GroupDiff;
}
