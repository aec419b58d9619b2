using Norvella.CrossPromo;

namespace Norvella.Advertisements.Selectors;

/// <summary>Configures the source of the pattern selector's parameters.</summary>
public sealed class PatternSelectorConfigNode : ConfigNode
{
    public const string ConfigKey = "PatternSelectorConfigNode";
    public const string defaultPatternString = "m";
    public const string DefaultAssetName = "Pattern Selector Config Node";

    /// <summary>The parameters of all units while <see cref="loadRemoteSelectorConfiguration"/> is off.</summary>
    public SelectorData? selectorConfigManual = SelectorDataCreator.CreateDefaultSelector();

    /// <summary>Take each unit's parameters from the cross-promotion backend.</summary>
    public bool loadRemoteSelectorConfiguration = true;

    /// <summary>Let the remote value "mediation_timeout" override the time-out.</summary>
    public bool loadTimeoutFromFirebase = true;

    public override string Key => ConfigKey;

    /// <summary>Removes invalid characters from the manual patterns. Called by configuration editors.</summary>
    /// <returns>Whether anything was changed.</returns>
    public override bool Validate()
    {
        if (selectorConfigManual is not { } data)
            return false;
        var before = (data.defaultPattern, data.payerPattern);
        data.defaultPattern = Sanitize(data.defaultPattern);
        data.payerPattern = Sanitize(data.payerPattern);
        return before != (data.defaultPattern, data.payerPattern);
    }

    private static string Sanitize(string? pattern)
    {
        var lower = pattern?.ToLowerInvariant() ?? "";
        var valid = string.Concat(lower.Where("mcbo".Contains));
        if (valid != lower)
        {
            Log.Warning($"[{ConfigKey}]: {lower} contained invalid characters. Only 'm' 'c' 'b' and 'o' are allowed. Defaulting to 'm'.");
        }

        return valid.Length > 0 ? valid : defaultPatternString;
    }
}
