using Driftrow.Content.Models;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.Building;

namespace Driftrow.Content.World;

/// <summary>Leads to a market that is for sale: a sign at its tile, an arrow round the player's feet and a line on the screen.</summary>
public sealed class MarketGuide : Component
{
    private const int BelowHud = -5;
    private const float Below = -210;

    /// <summary>How far the arrow is from the player.</summary>
    private const float Reach = 1.25f;

    /// <param name="tile">The tile itself, which is seen before it is owned.</param>
    /// <param name="market">What stands on it.</param>
    /// <param name="sold">Once this is harvested, the market is needed.</param>
    public static void Put(Transform tile, SaleBuilding market, ResourceManager.Type sold)
    {
        var guide = new SceneObject("Market Guide", tile);
        var line = Row(Picture(Icons.Of(sold.ToString().ToLowerInvariant()), 84), Text("", Style.Heading).With(static t => t.Wraps = false).Out(out var text))
            .Dressed(Style.Pill).Padded((24, 8, 40, 8)).Spaced(16).At(Anchors.Top, 0, Below);
        Make<Canvas>("Line").Filled(line).With(c => c.SortOrder = BelowHud).Transform.SetParent(guide.Transform);
        var arrow = Shape.Show("Arrow", Shape.Of(Arrow), guide.Transform);
        arrow.Add<MarketGuide>();
        guide.Add<SaleBuildingOnboarding>(o =>
        {
            (o.saleBuilding, o.resourceRequired) = (market, sold);
            o.onboardingMarker = HutFrame.Call(guide.Transform, "Marker", 0, Stack(Picture(Icons.Of("house"), 90)).Sized(130, 130).Dressed(Style.Pill));
            (o.onboardingArrow, o.onboardingUIPrompt, o.onboardingText) = (arrow.Transform, line.Object, text);
        });
        arrow.SetActive(false);
        line.Object.SetActive(false);
    }

    protected override void OnLateFrame()
    {
        if (Player.instance is { } player) Transform.Position = player.Transform.Position;
    }

    private static void Arrow(MeshBuilder mesh)
    {
        mesh.Gloss = 0.3f;
        Vector3 At(float x, float z) => new(x, 0.12f, Reach + z);
        mesh.Quad(At(-0.14f, -0.25f), At(-0.14f, 0.1f), At(0.14f, 0.1f), At(0.14f, -0.25f), Palette.Yellow);
        mesh.Triangle(At(-0.34f, 0.08f), At(0, 0.5f), At(0.34f, 0.08f), Palette.Yellow);
    }
}
