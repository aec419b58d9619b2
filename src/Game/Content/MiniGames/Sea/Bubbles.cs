using Driftrow.Content.Effects;

namespace Driftrow.Content.MiniGames;

/// <summary>The bubble effects of diving and fishing.</summary>
internal static class Bubbles
{
    private const string Layer = "UnderWater";

    private static readonly Material skin = new(Color.White.WithAlpha(0.6f)) { IsUnlit = true, IsTransparent = true };

    /// <summary>Bubbles and sparks where a fish is caught.</summary>
    public static Template Pickup { get; } = new("Catch", static () =>
    {
        var effect = new SceneObject("Catch");
        Add(effect, static p => (p.Burst, p.Speed, p.Size) = (7, (1.5f, 3.5f), (0.14f, 0.32f)));
        effect.Fly(static p =>
        {
            (p.Mesh, p.Material, p.Colors, p.Burst, p.Spread, p.Gravity, p.Drag) = (Sparks.Star, Sparks.Glow, Sparks.Gold, 7, 180, 0, 3);
            (p.Speed, p.Size, p.Life) = ((3, 6), (0.5f, 0.9f), (0.3f, 0.55f));
        });
        return SeaGameContent.OnLayer(effect, Layer);
    });

    /// <summary>Makes an object burst into a cloud of bubbles whenever it is switched on.</summary>
    public static SceneObject Blast(SceneObject effect)
    {
        Add(effect, static p => (p.Burst, p.Radius, p.Speed, p.Size, p.Life) = (50, 1.5f, (2, 9), (0.15f, 0.55f), (1.4f, 2.4f)));
        return SeaGameContent.OnLayer(effect, Layer);
    }

    /// <summary>Makes an object leave bubbles behind while it is switched on.</summary>
    public static SceneObject Stream(SceneObject effect)
    {
        Add(effect, static p => (p.Loops, p.Duration, p.PerSecond, p.Radius, p.Speed, p.Size) = (true, 1, 22, 0.2f, (0.2f, 1), (0.1f, 0.26f)));
        return SeaGameContent.OnLayer(effect, Layer);
    }

    private static void Add(SceneObject effect, Action<Particles> setup) => effect.Fly(p =>
    {
        (p.Material, p.Colors, p.Spread, p.Gravity, p.Drag, p.Life) = (skin, Sparks.Water, 180, -3, 2, (0.7f, 1.3f));
        setup(p);
    });
}
