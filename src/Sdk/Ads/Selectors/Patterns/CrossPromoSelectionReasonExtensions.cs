/*
 * Maps each selection reason to its tracking text and its analytics event name, and tells which
 * reasons count as a replacement for the intended provider. Both texts come from the one table in
 * Texts, so a new reason needs a row there and a decision in IsFallbackFill.
 */
namespace Norvella.Advertisements.Selectors;

public static class CrossPromoSelectionReasonExtensions
{
    /// <summary>The value of the tracking parameter "af_sub3".</summary>
    public static string GetTrackingString(this SelectionReason reason) => Texts(reason).Tracking;

    /// <summary>
    /// ParametersLoader asks for this name only when IsFallbackFill is true, so the names of the
    /// other reasons are not sent from there.
    /// </summary>
    public static string GetFirebaseEventName(this SelectionReason reason) => Texts(reason).Event;

    /// <summary>Whether the provider served because the intended one could not.</summary>
    public static bool IsFallbackFill(this SelectionReason reason) =>
        reason
            is SelectionReason.PreFill
                or SelectionReason.NoFill
                or SelectionReason.FallbackFill
                or SelectionReason.OfflineFill
                or SelectionReason.MisconfigurationFill;

    /// <summary>
    /// A value without a row yields the "unknown" pair instead of an exception.
    /// </summary>
    private static (string Tracking, string Event) Texts(SelectionReason reason) =>
        reason switch
        {
            SelectionReason.PreFill => ("pre-fill", "cp_pre_fill"),
            SelectionReason.NoFill => ("no-fill", "cp_no_fill"),
            SelectionReason.EcpmFill => ("ecpm-fill", "cp_ecpm_fill"),
            SelectionReason.PatternFill => ("pattern-fill", "cp_pattern_fill"),
            SelectionReason.PayerPatternFill => ("payer-pattern-fill", "cp_payer-pattern_fill"),
            SelectionReason.FallbackFill => ("fallback-fill", "cp_fallback_fill"),
            SelectionReason.OfflineFill => ("offline-fill", "cp_offline_fill"),
            SelectionReason.MisconfigurationFill => ("misconfiguration-fill", "cp_misconfiguration_fill"),
            _ => ("unknown", "cp_unknown"),
        };
}
