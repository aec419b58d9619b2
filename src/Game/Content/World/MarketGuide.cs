using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.World;

/// <summary>
/// Builds the guidance to a market that is for sale: a sign on its tile, an arrow at the player's feet and a text prompt.
/// </summary>
public static class MarketGuide
{
    private const int PromptSortOrder = -5;
    private const float PromptOffsetY = -210;

    /// <param name="tile">The tile's root, which is active even before the tile is owned.</param>
    /// <param name="market">The market on the tile.</param>
    /// <param name="sold">The resource whose harvest starts the guidance.</param>
    public static void Build(Transform tile, SaleBuilding market, ResourceManager.Type sold)
    {
        var guide = new SceneObject("Market Guide", tile);
        var prompt = Row(
                Picture(Icons.Of(sold.ToString().ToLowerInvariant()), 84),
                Text("", Style.Heading).With(static t => t.Wraps = false).Out(out var text)
            )
            .WithLook(Style.Pill)
            .Padded((24, 8, 40, 8))
            .Spaced(16)
            .At(Anchors.Top, 0, PromptOffsetY);
        Make<Canvas>("Prompt").WithChildren(prompt).With(c => c.SortOrder = PromptSortOrder).Transform.SetParent(guide.Transform);
        var arrow = FootArrow.Build(guide.Transform);
        guide.Add<SaleBuildingOnboarding>(o =>
        {
            o.saleBuilding = market;
            o.resourceRequired = sold;
            o.onboardingMarker = HutFrame.BuildRoofSign(
                guide.Transform,
                "Marker",
                0,
                Stack(Picture(Icons.Of("house"), 90)).Sized(130, 130).WithLook(Style.Pill)
            );
            o.onboardingArrow = arrow.Transform;
            o.onboardingUIPrompt = prompt.Object;
            o.onboardingText = text;
        });
        arrow.SetActive(false);
        prompt.Object.SetActive(false);
    }
}
