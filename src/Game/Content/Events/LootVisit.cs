using Driftrow.Content.Effects;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Props;
using Driftrow.Content.Motions;
using Driftrow.Content.Sounds;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Events;

/// <summary>The templates of the loot animals, each carrying a glittering sack.</summary>
public static class LootVisit
{
    private const float Reach = 1.1f;
    private const float Size = 0.85f;

    /// <summary>The animal's lifetime in seconds: long enough for the player to notice it and run there.</summary>
    private const float StayTime = 12.4f;

    /// <summary>The height above the deck that the gliding animal's head reaches.</summary>
    private const float SkyHeight = 7;

    /// <summary>The positions of the sack, relative to the bird's body.</summary>
    private static readonly Vector3 onBack = new(0, 0.42f, -0.72f);

    private static readonly Vector3 inClaws = new(0, -0.98f, 0.05f);

    private static readonly AnimalLook albatross = Bird("Golden Albatross", Palette.Gold);
    private static readonly AnimalLook gannet = Bird("Golden Albatross", Color.Hex(0xFFB3C8)) with { Name = "Rosy Albatross" };

    /// <summary>A bird that hops about on an empty tile until the player touches it.</summary>
    public static Template Hopper { get; } =
        new(
            "Golden Albatross",
            static () =>
                OnDeck(
                    albatross,
                    static animal =>
                    {
                        animal.movementType = LootAnimal.MovementType.WANDER;
                        animal.worldUI = Call(animal.Transform, "moneybag");
                    }
                )
        );

    /// <summary>A bird that follows the player and can only be collected by a click.</summary>
    public static Template Follower { get; } =
        new(
            "Rosy Albatross",
            static () =>
                OnDeck(
                    gannet,
                    static animal =>
                    {
                        animal.movementType = LootAnimal.MovementType.FOLLOW;
                        animal.isClickOnly = true;
                        animal.worldUI = Call(animal.Transform, "hand");
                    }
                )
        );

    /// <summary>A bird that circles above an empty tile. The player collects it by standing below it.</summary>
    public static Template Glider { get; } =
        new(
            "Gliding Albatross",
            static () =>
                OnDeck<LootFlyAnimal>(
                    albatross,
                    static animal =>
                    {
                        animal.movementType = LootAnimal.MovementType.WANDER;
                        animal.idleAnim = VisitorStates.Fly;
                        animal.moveAnim = VisitorStates.Fly;
                        animal.worldUI = Call(animal.Transform, "moneybag");
                        // The collider reaches up to the flying bird, so that clicks on the bird hit it.
                        animal.Get<CircleCollider>()!.Height = 2 * SkyHeight;
                    }
                )
        );

    /// <summary>A bird that flies across the screen, with its reward shown below it.</summary>
    public static Template Flyer { get; } =
        new(
            "Flying Albatross",
            static () =>
            {
                var bird = new SceneObject("Flying Albatross") { Layer = Layers.Of("LootAnimalUI") };
                bird.Add<CircleCollider>(static c =>
                {
                    c.IsTrigger = true;
                    c.Radius = 1.1f;
                    c.Height = 2.6f;
                    c.Center = new Vector3(0, 0.6f, 0);
                });
                var agent = bird.Add<WalkAgent>();
                var model = Model(albatross, bird.Transform, inClaws);
                // Turned halfway between its flight direction and the camera.
                model.Transform.LocalAngles = new Vector3(0, -50, 0);
                Paint(model, bird.Layer);
                var offer = LootSky.Offer(bird.Transform, out var reward, out var twice, out var thrice);
                offer.Object.Name = "Offer";
                return bird.Add<LootAnimal>(a =>
                {
                    Fill(a, albatross, agent, model, VisitorStates.Fly);
                    a.movementType = LootAnimal.MovementType.UI;
                    a.rewardAmountText = reward;
                    a.timesTwoText = twice;
                    a.timesThreeText = thrice;
                }).Object;
            }
        );

    /// <summary>The bird with its sack on its back.</summary>
    public static SceneObject Albatross() => Model(albatross, null, onBack);

    private static AnimalLook Bird(string name, Color feathers) =>
        AnimalCatalog.Helpers.Single(static h => h.Name == "Pelican") with
        {
            Name = name,
            Fur = feathers,
            HeadFur = Palette.White,
            Belly = Palette.White,
            OnBody = [Coats.Belly(), Clothing.Scarf(Palette.Red)],
            OnHead =
            [
                Faces.Eyes(apart: 30, pitch: 14, size: 1.1f),
                Faces.Cheeks(),
                Beaks.Hooked(Palette.Orange, Palette.Coral, 1.35f),
                Clothing.SailorCap(Palette.Blue),
            ],
            Hand = Limbs.Wing(feathers.Shade(0.82f)),
            Tail = Tails.Feathers(feathers, Palette.White),
        };

    private static SceneObject OnDeck(AnimalLook look, Action<LootAnimal> setup) => OnDeck<LootAnimal>(look, setup);

    private static SceneObject OnDeck<T>(AnimalLook look, Action<T> setup)
        where T : LootAnimal, new()
    {
        var animal = new SceneObject(look.Name) { Layer = Layers.Of("Zone") };
        animal.Add<CircleCollider>(static c =>
        {
            c.IsTrigger = true;
            c.Radius = Reach;
            c.Height = 4;
        });
        // The stopping distance keeps a following animal from bumping into the player.
        var agent = animal.Add<WalkAgent>(static a => a.StoppingDistance = 0.6f);
        var model = Model(look, animal.Transform, onBack);
        Halo(animal.Transform);
        return animal
            .Add<T>(a =>
            {
                Fill(a, look, agent, model, VisitorStates.Hop);
                a.lifeTime = StayTime;
                setup(a);
            })
            .Object;
    }

    private static void Fill(LootAnimal animal, AnimalLook look, WalkAgent agent, SceneObject model, string moves)
    {
        animal.animalName = look.Name;
        animal.agent = agent;
        animal.modelType = LootAnimal.ModelType.USE_EXISTING;
        animal.animalModel = model;
        animal.idleAnim = moves == VisitorStates.Fly ? moves : VisitorStates.Idle;
        animal.moveAnim = moves;
        animal.Object.Add<AppearanceSound>(static a => a.Sound = "loot-animal");
        animal.locationMarkerIcon = Icons.Of("moneybag");
        animal.locationMarkerColor = Palette.Gold;
    }

    private static SceneObject Model(AnimalLook look, Transform? parent, Vector3 sackPlace)
    {
        var bird = AnimalModel.Of(look).Build(parent);
        bird.Name = "Bird";
        bird.Transform.LocalScale = new Vector3(Size);
        bird.Get<Animator>()!.Controller = VisitorStates.Controller;
        var sack = Shape.Show("Sack", MeshCache.Get(nameof(Loot), static () => Shape.Of(Loot.Sack)), bird.Transform.Find(PartNames.Body));
        sack.Transform.LocalPosition = sackPlace;
        sack.Transform.LocalAngles = new Vector3(-16, 180, 0);
        sack.Transform.LocalScale = new Vector3(1.05f);
        sack.Fly(static p =>
        {
            p.Mesh = Sparks.Star;
            p.Material = Sparks.Glow;
            p.Colors = Sparks.Gold;
            p.PerSecond = 8;
            p.PerUnitMoved = 2;
            p.Loops = true;
            p.Duration = 1;
            p.Speed = (0.5f, 1.6f);
            p.Size = (0.3f, 0.7f);
            p.Life = (0.5f, 1.1f);
            p.Radius = 0.45f;
            p.Gravity = 0.6f;
            p.Spread = 60;
        }).Transform.LocalPosition = new Vector3(0, 0.7f, 0);
        return bird;
    }

    private static void Halo(Transform animal)
    {
        var ring = Shape.Show("Ring", Sparks.Ring, animal);
        ring.Transform.LocalPosition = new Vector3(0, 0.07f, 0);
        ring.Transform.LocalScale = new Vector3(Reach);
        var seen = ring.Get<MeshRenderer>()!;
        seen.Material = new Material(Palette.Gold) { IsUnlit = true };
        seen.CastsShadow = false;
    }

    private static SceneObject Call(Transform animal, string icon)
    {
        var place = new SceneObject("Call", animal) { Transform = { LocalPosition = new Vector3(0, 2.3f, 0) } };
        var sign = Widget.Sign(
            place.Transform,
            Vector3.Zero,
            Stack(Picture(Icons.Of(icon), 92)).Sized(124, 124).WithLook(Style.Pill with { BorderWidth = 8 })
        );
        place.Add<Animator>(static a => a.Controller = HutStates.Call);
        sign.Object.Add<World.FadeOverPlayer>();
        place.Add<ShowWhenNear>(n => n.Sign = sign.Object);
        return place;
    }

    /// <summary>Sets the layer of an object and all its descendants.</summary>
    private static void Paint(SceneObject tree, int layer)
    {
        tree.Layer = layer;
        foreach (var part in tree.Transform.Children)
            Paint(part.Object, layer);
    }
}
