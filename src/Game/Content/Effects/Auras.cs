using Driftrow.Content.Models;
using Driftrow.Content.Models.Items;

namespace Driftrow.Content.Effects;

/// <summary>What surrounds somebody for as long as something lasts.</summary>
public static class Auras
{
    /// <summary>Coins and glints that rise: every sale brings more.</summary>
    public static Template Income() => new("Income", static () =>
    {
        var aura = new SceneObject("Income");
        aura.Fly(static p =>
        {
            (p.Mesh, p.PerSecond, p.Loops, p.Duration, p.Gravity, p.Spread, p.Tumble) = (ItemCatalog.Mesh(ResourceManager.Type.COIN), 9, true, 1, -0.6f, 12, 420);
            (p.Speed, p.Size, p.Life, p.Radius) = ((1, 1.8f), (0.75f, 1.1f), (1, 1.6f), 0.9f);
        });
        aura.Fly(static p =>
        {
            (p.Mesh, p.Material, p.Colors, p.PerSecond, p.Loops, p.Duration, p.Gravity, p.Spread) = (Sparks.Star, Sparks.Glow, Sparks.Gold, 14, true, 1, -0.4f, 20);
            (p.Speed, p.Size, p.Life, p.Radius) = ((0.8f, 1.6f), (0.4f, 0.8f), (0.8f, 1.4f), 1);
        });
        aura.SetActive(false);
        return aura;
    });

    /// <summary>Dust that a quick walker leaves behind.</summary>
    public static Template Dust() => new("Dust", static () =>
    {
        var dust = new SceneObject("Dust");
        dust.Fly(static p =>
        {
            (p.Colors, p.PerUnit, p.Loops, p.Duration, p.Gravity, p.Drag, p.Spread) = ([Palette.Cream, Color.Hex(0xF3DDB8)], 1.1f, true, 1, -0.4f, 2, 50);
            (p.Speed, p.Size, p.Life, p.Radius) = ((0.4f, 1), (0.14f, 0.3f), (0.3f, 0.55f), 0.25f);
        });
        return dust;
    });
}
