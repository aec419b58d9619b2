/*
 * Shows the configured ad unit ids as copiable values, opens the mediation debugger and lists the
 * installed adapters with their versions.
 */
using Driftrow.Engine;
using Norvella.TesterGUI;

namespace Norvella.Advertisements.AlMax;

/// <summary>The tester page with the mediation's unit ids and adapters. The SDK key is never shown.</summary>
public sealed class ApplovinMaxFoldout : ITesterGUIFoldout
{
    public string Name => "Applovin MAX";

    public void FillContent(IElementFactory factory)
    {
        var settings = AlmaxConfigNode.Current;
        factory.AddCopiableValue("Banner ID", settings.bannerId);
        factory.AddCopiableValue("Video ID", settings.videoId);
        factory.AddCopiableValue("Interstitial ID", settings.interstitialId);
        factory.AddCopiableValue("App Open ID", settings.appOpenAdId);
        factory.AddCopiableValue("AdMob ID", settings.adMobAppId);
        factory.AddButton("MAX Debugger", AlMaxSdk.ShowMediationDebugger);
        var adapters = AlMaxAdapterVersionInfo.AdapterList;
        // Returns before the copy button is added, so that button exists only when there is
        // something to copy.
        if (adapters.Count == 0)
        {
            factory.AddLabel("Adapter info not available.\nThis is normal when running in editor.");
            return;
        }

        factory.AddButton(
            "Copy adapter versions:",
            () =>
            {
                // Built on each click, with one line per adapter: name Demo and version 1.2 give
                // "Demo: 1.2". Every entry ends in a line break, including the last.
                Clipboard.Text = "Android adapters:\n" + string.Concat(adapters.Select(adapter => $"{adapter.name}: {adapter.version}\n"));
                EngineLog.Info("Copied adapter info");
            }
        );
        // The caption is empty because the value already holds both name and version, so copying
        // it takes the two together.
        foreach (var adapter in adapters)
            factory.AddCopiableValue("", $"{adapter.name} {adapter.version}");
    }
}
