/*
 * Builds three short pairs that describe the ad setup of the build: mediation, attribution SDK and
 * cross promotion. All of it comes from CoreModuleInfo, so the task is already completed when it
 * is returned, and BusinessLogicFoldout relies on that to read Result directly.
 */
using System.Threading.Tasks;
using Norvella.Attribution;
using Norvella.ModuleInfo;

namespace Norvella.BusinessLogic;

/// <summary>Provides the names and versions of this build's ad modules to attribution.</summary>
public sealed class BusinessLogicAttributionAdditionalDataSource : IAttributionAdditionalDataSource
{
    public bool Enabled => true;

    public void Initialize() { }

    public Task<List<(string key, string value)>> GetAdditionalDataAsync()
    {
        // Created outside the try block, so pairs added before an exception are still returned.
        var pairs = new List<(string key, string value)>();
        try
        {
            var usesLevelPlay = CoreModuleInfo.HasKey("ironsource");
            // LevelPlay wins if both mediation modules are present. Version 8.1.0 of it gives
            // "8.1.0 IS".
            pairs.Add(("ads", $"{VersionOf(usesLevelPlay ? "ironsource" : "applovin_max")} {(usesLevelPlay ? "IS" : "AL")}"));
            pairs.Add(("af", VersionOf("appsflyer_sdk") ?? ""));
            // Dashes mark what is absent: "1.4.0 zp" with both parts, "- -" with neither.
            var crossPromotion = $"{VersionOf("cross_promotion") ?? "-"} {SelectorTag()}";
            Log.InfoFormat(
                "{0} :: {1} :: cp :: {2}",
                nameof(BusinessLogicAttributionAdditionalDataSource),
                nameof(GetAdditionalDataAsync),
                crossPromotion
            );
            pairs.Add(("cp", crossPromotion));
        }
        catch (Exception error)
        {
            Log.ErrorFormat(
                "{0} :: {1} :: Error while sending AppsFlyer Additional Metadata.\n{2}\n{3}",
                nameof(BusinessLogicAttributionAdditionalDataSource),
                nameof(GetAdditionalDataAsync),
                error.Message,
                error.StackTrace
            );
        }

        return Task.FromResult(pairs);
    }

    private static string? VersionOf(string module) => CoreModuleInfo.Modules.GetValueOrDefault(module)?.version;

    /// <summary>
    /// The first selector found decides the tag, so "zp" hides "pt" when both modules exist.
    /// </summary>
    private static string SelectorTag()
    {
        if (CoreModuleInfo.HasKey("zpsdk_selector"))
            return "zp";
        return CoreModuleInfo.HasKey("advertisements_pattern_selector") ? "pt" : "-";
    }
}
