/*
 * Plays rewarded videos from the script, with a new result for each show.
 */
using Norvella.Advertisements;

namespace Driftrow.Tests.Sdk;

internal sealed class ScriptedVideo : ScriptedProvider<IRewardedAdResult>
{
    protected override IRewardedAdResult CreateResult(string? placement) => new RewardedAdResult(placement);
}
