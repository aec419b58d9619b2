/*
 * Chooses the provider a selection would prefer to show, before it is known whether that provider
 * can become ready in time. PickCandidate tries the payer pattern, then the default pattern, then
 * expected revenue. The pattern routes map the player's current step to a provider of the
 * selection, while the revenue route prepares the providers and compares them with a threshold.
 * The shared selectionReason field carries the outcome to the caller, and the later fallback step
 * can overwrite it.
 */
using System.Threading.Tasks;

namespace Norvella.Advertisements.Selectors;

// Picks the preferred provider, by pattern or by expected revenue.
public sealed partial class PatternSelector<T>
{
    /// <summary>
    /// The payer pattern outranks expected revenue: with both switched on, a user who has bought
    /// something still gets the payer pattern.
    /// </summary>
    private async Task<IAdUnitProvider<T>> PickCandidate(Selection selection)
    {
        if (Parameters.PayerPatternOn && Parameters.DidUserBuySomething)
            return GetFromPayerPattern(selection);
        if (!Parameters.EcpmOn)
            return GetFromPattern(selection);
        var candidate = await ResolveEcpm(selection);
        LogSelector("Checking candidate based ecpm", candidate);
        return candidate;
    }

    private IAdUnitProvider<T> GetFromPattern(Selection selection) =>
        GetFromPlayer(Parameters.DefaultPatternPlayer, SelectionReason.PatternFill, "standard pattern", "default pattern", selection);

    private IAdUnitProvider<T> GetFromPayerPattern(Selection selection) =>
        GetFromPlayer(Parameters.PayerPatternPlayer, SelectionReason.PayerPatternFill, "Paying user pattern", "payer pattern", selection);

    private IAdUnitProvider<T> GetFromPlayer(
        IPatternPlayer<PatternEntry>? player,
        SelectionReason reason,
        string nameOnSuccess,
        string nameOnFailure,
        Selection selection
    )
    {
        // Stored even when null, because OnFinished advances whatever player is current. The step
        // that moves after a show must belong to the pattern that made this pick.
        Parameters.CurrentPlayer = player;
        if (player == null)
        {
            Log.Warning($"[PatternSelector:{typeof(T).Name}] CurrentPlayer is null");
            return GetFallbackForMissingPatternEntry("Default", selection);
        }

        // The step is only read here. Selecting again before a successful show therefore yields
        // the same entry.
        if (GetFromPatternEntry(player.CurrentStep, selection) is not { } provider)
        {
            return GetFallbackForMissingPatternEntry(
                $"Pattern entry {player.CurrentStep} has no available provider ({nameOnFailure})",
                selection
            );
        }

        LogSelector($"Candidate picked via {nameOnSuccess}", provider);
        selectionReason = reason;
        return provider;
    }

    /// <summary>
    /// A Bidding step gives null when the selection has no bidding provider, which sends the caller
    /// to the mediation fallback.
    /// </summary>
    private static IAdUnitProvider<T>? GetFromPatternEntry(PatternEntry entry, Selection selection) =>
        entry switch
        {
            PatternEntry.Mediation => selection.Mediation,
            PatternEntry.CrossPromotion => selection.CrossPromo,
            PatternEntry.Bidding => selection.Bidding,
            _ => null,
        };

    private IAdUnitProvider<T> GetFallbackForMissingPatternEntry(string problem, Selection selection)
    {
        selectionReason = SelectionReason.MisconfigurationFill;
        LogSelector($"{problem}, falling back to available provider", selection.Mediation);
        return selection.Mediation;
    }

    private async Task<IAdUnitProvider<T>> ResolveEcpm(Selection selection)
    {
        // Set before the wait below, which starts preparing the bidding provider.
        SetBidFloor(selection);
        if (!selection.IsImmediate)
        {
            await WaitForAllProvidersReady<T>(
                [selection.Mediation, selection.CrossPromo, selection.Bidding],
                selection.Placement,
                Parameters.TimeoutMs,
                selection.Cancellation
            );
        }

        // The threshold is per thousand impressions, the expected revenue per impression.
        var minimum = Parameters.EcpmThreshold / 1000;
        // A threshold of 0.01 gives a minimum of 0.00001 per impression. Mediation is tested
        // first, so it wins over a ready bidding provider that expects more, as long as it reaches
        // the minimum itself.
        if (selection.Mediation.IsReady && selection.Mediation.ExpectedRevenue >= minimum)
            return selection.Mediation;
        if (selection.Bidding is { IsReady: true } bidding && bidding.ExpectedRevenue >= minimum)
            return bidding;
        // Only this outcome sets a reason here; a win for mediation or bidding leaves the field as
        // it was.
        selectionReason = SelectionReason.EcpmFill;
        return selection.CrossPromo;
    }

    private void SetBidFloor(Selection selection) =>
        (selection.Bidding as IBiddingProvider)?.SetBidFloor((decimal)Parameters.OpenRtbBidFloor, "USD");
}
