using System.Text.Json;

namespace Driftrow.Backend.Configuration;

/// <summary>The content of "diffs.json". A diff is a patch of the SDK's configuration.</summary>
/// <param name="ApplicationId">The application id that "get-diff-by-name" accepts.</param>
/// <param name="VersionConfigUuids">The configuration ids that "get-diff" accepts.</param>
/// <param name="ModifiedAt">Sent as the "ModificationTimeStamp" header of every diff.</param>
/// <param name="GroupDiff">The diff for all players outside the experiment.</param>
/// <param name="TesterExperiment">One diff per tester group; player seeds are divided evenly among the groups.</param>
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
