using Norvella.CrossPromo;

namespace Norvella.Advertisements.Selectors;

public static class SelectorDataCreator
{
    /// <summary>
    /// Creates the parameters for a unit that received none: always mediation. They differ from SelectorData's field defaults.
    /// </summary>
    public static SelectorData CreateDefaultSelector() =>
        new()
        {
            defaultPattern = PatternSelectorConfigNode.defaultPatternString,
            payerPattern = "cmm",
            ecpmThreshold = 0.01f,
            timeoutMs = 45000,
        };
}
