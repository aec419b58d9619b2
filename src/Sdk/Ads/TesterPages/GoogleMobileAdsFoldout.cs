using Norvella.TesterGUI;

namespace Norvella.Advertisements.GoogleMobileAds;

/// <summary>The tester page that opens the mobile ads SDK's inspector.</summary>
public sealed class GoogleMobileAdsFoldout : ITesterGUIFoldout
{
    public string Name => "Google Mobile Ads";

    public void FillContent(IElementFactory factory) =>
        factory.AddButton("Open Ad Inspector", () => Core.GetService<GoogleMobileAdsService>()?.OpenAdInspector());
}
