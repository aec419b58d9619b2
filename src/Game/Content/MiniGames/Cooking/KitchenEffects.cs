/*
 * Turns the station's state into what is seen and heard around the stove. Add creates the
 * emitters, hands the confetti and the sparkles to the station, and ties clips and crumbs to its
 * events. After that, OnFrame sets the rates of flames, bubbles and steam anew from the current
 * step, the pointer, the food and the pot, and the looping sounds ask the same properties. While
 * enabled, the component also changes the main camera's near plane.
 */
using Driftrow.Content.Effects;
using Driftrow.Content.Models;
using static MealManager.Meals;

namespace Driftrow.Content.MiniGames.Cooking;

/// <summary>Adds flames, steam, crumbs, confetti and sounds to a <see cref="CookingBuilding"/>.</summary>
internal sealed class KitchenEffects : Component
{
    /// <summary>
    /// The camera's near plane while cooking. The usual one would clip the confetti, which bursts one unit in front of the camera.
    /// </summary>
    private const float NearPlane = 0.3f;

    private CookingBuilding station = null!;
    private Particles flames = null!;
    private Particles steam = null!;
    private Particles bubbles = null!;
    private float savedNearPlane;

    /// <summary>
    /// False without a current food and for a food without a cookingUI. In Foods, the fish alone is
    /// given one, so the sliced foods do not sizzle.
    /// </summary>
    private static bool IsFrying => CookingBuilding.currentFood?.cookingUI is { ActiveSelf: true };

    /// <summary>
    /// Null while setNextStep is true, as well as without a current step, so that the effects tied
    /// to a step stop then instead of running on with the old one.
    /// </summary>
    private miniGameTypes? Step => station.setNextStep ? null : station.currentStep?.miniGameType;

    private bool IsBoiling => Step == miniGameTypes.BOIL && Pointer.IsHeld;

    /// <param name="station">The station, with its hand and vessels in place.</param>
    /// <param name="stove">The stove's position, local to the station.</param>
    public static void Add(CookingBuilding station, Vector3 stove)
    {
        SceneObject Above(string name, float height) => Props.Anchor(name, station.Transform, stove + (Vector3.UnitY * height)).Object;

        // OnFrame reads the station and the three emitters without null checks, so all four have
        // to be set in this method.
        var effects = station.Object.Add<KitchenEffects>();
        effects.station = station;
        effects.flames = AddLoopingParticles(
            Above("Flames", 0.15f),
            [Palette.Orange, Palette.Yellow, Palette.Coral],
            radius: 0.5f,
            size: (0.1f, 0.24f),
            life: (0.25f, 0.42f)
        );
        effects.bubbles = AddLoopingParticles(
            Above("Bubbles", 0.5f),
            ParticleAssets.Water,
            radius: 0.42f,
            size: (0.06f, 0.15f),
            life: (0.12f, 0.25f)
        );
        effects.steam = AddLoopingParticles(
            Above("Steam", 0.8f),
            [Color.White.WithAlpha(0.4f)],
            radius: 0.35f,
            size: (0.14f, 0.3f),
            life: (0.7f, 1.2f)
        );
        effects.steam.Material = new Material { IsUnlit = true, IsTransparent = true };
        station.confetti = Confetti(station.Object);
        // Reads the plate's position, so the plate must be in place before Add is called.
        station.completeParticle = Sparkles(station);
        AddCrumbs(station);
        station.onStepDone.AddPersistent(static _ => SoundManager.PlayClip("catch-3"));
        LoopingSound.Add(station.Transform, "sizzle", static () => IsFrying);
        LoopingSound.Add(station.Transform, "boil", () => effects.IsBoiling);
    }

    protected override void OnEnabled()
    {
        if (Camera.Main is { } camera)
        {
            // The change is made on the main camera itself, so the old value has to be read before
            // it is overwritten. OnDisabled puts it back.
            savedNearPlane = camera.Near;
            camera.Near = NearPlane;
        }
    }

    protected override void OnDisabled() => Camera.Main?.Near = savedNearPlane;

    protected override void OnFrame()
    {
        flames.PerSecond =
            IsBoiling ? 170
            : Step == miniGameTypes.COOK ? 110
            : 0;
        // While the pointer is held in the boiling step, the rate grows with cookTime: at 1.5 it
        // is 30 + 20 * 1.5 = 60. On release it falls to 5 as long as the pot is active, and to 0
        // without it.
        bubbles.PerSecond =
            IsBoiling ? 30 + (20 * station.cookTime)
            : station.Pot.ActiveSelf ? 5
            : 0;
        steam.PerSecond =
            IsBoiling ? 16
            : IsFrying ? 5
            : station.Pot.ActiveSelf ? 2
            : 0;
    }

    /// <summary>
    /// Leaves PerSecond unset: OnFrame controls it for flames, bubbles and steam, while Sparkles
    /// sets a fixed rate of its own. The negative gravity makes the particles rise.
    /// </summary>
    private static Particles AddLoopingParticles(
        SceneObject point,
        IReadOnlyList<Color> colors,
        float radius,
        (float, float) size,
        (float, float) life
    ) =>
        point.AddParticles(p =>
        {
            p.Material = ParticleAssets.Glow;
            p.Colors = colors;
            p.Loops = true;
            p.Spread = 15;
            p.Gravity = -0.6f;
            p.Speed = (0.5f, 1);
            p.Size = size;
            p.Life = life;
            p.Radius = radius;
        });

    private static Particles Confetti(SceneObject root) =>
        root.AddParticles(static p =>
        {
            p.Mesh = ParticleAssets.Flake;
            p.Material = ParticleAssets.Glow;
            p.Colors = Bursts.ConfettiColors;
            p.PlaysOnEnable = false;
            p.Burst = 90;
            p.Spread = 130;
            p.Gravity = 0.7f;
            p.Drag = 2.6f;
            p.MaxSpin = 620;
            p.Speed = (0.4f, 1.3f);
            p.Size = (0.018f, 0.032f);
            p.Life = (1, 1.7f);
        });

    private static SceneObject Sparkles(CookingBuilding station)
    {
        var sparkles = Props.Anchor("Sparkles", station.Transform, station.Plate.Transform.LocalPosition).Object;
        AddLoopingParticles(sparkles, ParticleAssets.Gold, radius: 0.85f, size: (0.1f, 0.24f), life: (0.6f, 1.1f))
            .With(static p =>
            {
                p.Mesh = ParticleAssets.Star;
                p.PerSecond = 22;
                p.Speed = (0.2f, 0.5f);
            });
        return sparkles;
    }

    private static void AddCrumbs(CookingBuilding station)
    {
        var crumbs = station.Object.AddParticles(static p =>
        {
            p.PlaysOnEnable = false;
            p.Spread = 65;
            p.Gravity = 9;
            p.Speed = (1.2f, 2.6f);
            p.Size = (0.03f, 0.06f);
            p.Life = (0.3f, 0.5f);
            p.Radius = 0.08f;
        });
        // Colours and position are set before Emit, so that the ten crumbs of this cut use them. A
        // food other than the carrot, or no food at all, gives red and pink.
        station.onCut.AddPersistent(point =>
        {
            crumbs.Colors =
                CookingBuilding.currentFood?.type == ResourceManager.Type.CARROT
                    ? [Palette.Orange, Palette.Yellow]
                    : [Palette.Red, Palette.Pink];
            crumbs.Transform.Position = point + (Vector3.UnitY * 0.15f);
            crumbs.Emit(10);
            SoundManager.PlayClip("chop");
        });
    }
}
