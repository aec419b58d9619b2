/*
 * Copies remote values into the unit's config object in place. ImportConfig finds the unit and
 * fetches at once, or after remote config has initialised; Apply then overwrites the settings that
 * have a readable value and leaves the others at their local values. isWaitingForFirebaseConfig
 * tells a caller whether the values may still change.
 */
using System.Globalization;
using Norvella.Firebase;

namespace Norvella.Advertisements.Selectors;

/// <summary>Overrides one unit's interval, cap and revenue threshold with remote values.</summary>
public sealed class ZpsdkFirebaseConfigurationImporter<T>
    where T : class, IAdResult
{
    private ZpsdkSelectorAdUnitConfig? adUnitConfig;
    private IFirebaseRemoteConfigService? firebaseService;
    private string? unitName;

    /// <summary>True from the start of an import until it has succeeded or failed.</summary>
    public bool isWaitingForFirebaseConfig { get; private set; }

    private string Tag => $"[{GetType().Name}]";

    public void ImportConfig(ZpsdkSelectorConfigNode configNode)
    {
        (unitName, adUnitConfig) = configNode.UnitOf<T>();
        if (adUnitConfig == null)
        {
            Log.Info($"{Tag} AdUnitConfig is null.");
            return;
        }

        firebaseService = Core.GetService<IFirebaseRemoteConfigService>();
        // Returns before the waiting flag is set, so no one waits for an import that will not run.
        if (firebaseService == null)
            return;
        // Set before Fetch, so that a callback that runs immediately still clears it last.
        isWaitingForFirebaseConfig = true;
        if (firebaseService.IsRemoteConfigInitialized)
            Fetch();
        else
            firebaseService.FirebaseRemoteConfigInitializedSuccessful += Fetch;
    }

    /// <summary>
    /// On failure only the flag is cleared and the local settings stay in force.
    /// </summary>
    private void Fetch() =>
        firebaseService!.FetchRemoteConfig(values => Apply(values, adUnitConfig!), () => isWaitingForFirebaseConfig = false);

    private void Apply(IReadOnlyDictionary<string, string> values, ZpsdkSelectorAdUnitConfig config)
    {
        Log.Info($"{Tag} RemoteConfig fetched.");
        if (ReadInteger(values, "MaxNumber") is { } cap)
            config.crossPromoMaxNumber = cap;
        if (ReadInteger(values, "Interval") is { } interval)
        {
            config.cpAdInterval = interval;
            Log.Info($"{Tag} CrossPromoAdInterval set from firebase for {typeof(T).Name} {interval}.");
        }

        var text = values.GetValueOrDefault($"Mediation{unitName}RevenueThreshold");
        // A missing text fails to parse and keeps the local threshold. The invariant culture makes
        // "0.05" read the same under any device language.
        if (double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var threshold))
            config.revenueThreshold = threshold;
        // Cleared last, so a waiting caller sees all the new values together.
        isWaitingForFirebaseConfig = false;
    }

    /// <summary>
    /// Reads a key such as "CPBannerInterval". Its legacy name is used only when the key is absent, not when it is empty.
    /// </summary>
    private int? ReadInteger(IReadOnlyDictionary<string, string> values, string setting)
    {
        // With unit "Banner", an empty "CPBannerInterval" fails to parse and gives null, even if
        // "TarnBannerInterval" holds "3".
        var text = values.GetValueOrDefault($"CP{unitName}{setting}") ?? values.GetValueOrDefault($"Tarn{unitName}{setting}");
        return int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
    }
}
