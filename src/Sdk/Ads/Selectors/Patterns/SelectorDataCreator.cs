using Norvella.CrossPromo;

namespace Norvella.Advertisements.Selectors;

public static class SelectorDataCreator
{
    /// <summary>The parameters of a unit that got none: mediation always. They differ from the defaults of the backend's record.</summary>
    public static SelectorData CreateDefaultSelector() =>
        new()
        {
            defaultPattern = PatternSelectorConfigNode.defaultPatternString,
            payerPattern = "cmm",
            ecpmThreshold = 0.01f,
            timeoutMs = 45000,
        };
}
