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
    private const float TriggerRadius = 1.1f;
    private const float Size = 0.85f;

    /// <summary>The animal's lifetime in seconds: long enough for the player to notice it and run there.</summary>
    private const float LifetimeSeconds = 12.4f;

    /// <summary>The height above the deck that the gliding animal's head reaches.</summary>
    private const float GlideHeight = 7;

    /// <summary>The positions of the sack, relative to the bird's body.</summary>
    private static readonly Vector3 onBack = new(0, 0.42f, -0.72f);

    private static readonly Vector3 inClaws = new(0, -0.98f, 0.05f);

    private static readonly AnimalLook albatross = Bird("Golden Albatross", Palette.Gold);
    private static readonly AnimalLook rosyAlbatross = Bird("Golden Albatross", Color.Hex(0xFFB3C8)) with { Name = "Rosy Albatross" };

    /// <summary>A bird that hops about on an empty tile until the player touches it.</summary>
    public static Template Hopper { get; } =
        new(
            "Golden Albatross",
            static () =>
                BuildDeckAnimal(
                    albatross,
                    static animal =>
                    {
                        animal.movementType = LootAnimal.MovementType.WANDER;
                        animal.worldUI = BuildSign(animal, "moneybag");
                    }
                )
        );

    /// <summary>A bird that follows the player and can only be collected by a click.</summary>
    public static Template Follower { get; } =
        new(
            "Rosy Albatross",
            static () =>
                BuildDeckAnimal(
                    rosyAlbatross,
                    static animal =>
                    {
                        animal.movementType = LootAnimal.MovementType.FOLLOW;
                        animal.isClickOnly = true;
                        animal.worldUI = BuildSign(animal, "hand");
                    }
                )
        );

    /// <summary>A bird that circles above an empty tile. The player collects it by standing below it.</summary>
    public static Template Glider { get; } =
        new(
            "Gliding Albatross",
            static () =>
                BuildDeckAnimal<LootFlyAnimal>(
                    albatross,
                    static animal =>
                    {
                        animal.movementType = LootAnimal.MovementType.WANDER;
                        animal.idleAnim = LootAnimalStates.Fly;
                        animal.moveAnim = LootAnimalStates.Fly;
                        animal.worldUI = BuildSign(animal, "moneybag");
                        // The collider reaches up to the flying bird, so that clicks on the bird hit it.
                        animal.Get<CircleCollider>()!.Height = 2 * GlideHeight;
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
                var model = BuildModel(albatross, bird.Transform, inClaws);
                // Turned halfway between its flight direction and the camera.
                model.Transform.LocalAngles = new Vector3(0, -50, 0);
                SetLayerRecursively(model, bird.Layer);
                var offer = LootOverlay.BuildRewardLabel(bird.Transform, out var reward, out var doubleBadge, out var tripleBadge);
                offer.Object.Name = "Offer";
                return bird.Add<LootAnimal>(a =>
                {
                    Configure(a, albatross, agent, model, LootAnimalStates.Fly);
                    a.movementType = LootAnimal.MovementType.UI;
                    a.rewardAmountText = reward;
                    a.timesTwoText = doubleBadge;
                    a.timesThreeText = tripleBadge;
                }).Object;
            }
        );

    /// <summary>The bird with its sack on its back.</summary>
    public static SceneObject Albatross() => BuildModel(albatross, null, onBack);

    private static AnimalLook Bird(string name, Color feathers) =>
        AnimalCatalog.Helpers[CharacterManager.Characters.PELICAN] with
        {
            Name = name,
            Fur = feathers,
            HeadFur = Palette.White,
            Belly = Palette.White,
            BodyFeatures = [Coats.Belly(), Clothing.Scarf(Palette.Red)],
            HeadFeatures =
            [
                Faces.Eyes(apart: 30, pitch: 14, size: 1.1f),
                Faces.Cheeks(),
                Beaks.Hooked(Palette.Orange, Palette.Coral, 1.35f),
                Clothing.SailorCap(Palette.Blue),
            ],
            Hand = Limbs.Wing(feathers.Shade(0.82f)),
            Tail = Tails.Feathers(feathers, Palette.White),
        };

    private static SceneObject BuildDeckAnimal(AnimalLook look, Action<LootAnimal> setup) => BuildDeckAnimal<LootAnimal>(look, setup);

    private static SceneObject BuildDeckAnimal<T>(AnimalLook look, Action<T> setup)
        where T : LootAnimal, new()
    {
        var animal = new SceneObject(look.Name) { Layer = Layers.Of("Zone") };
        animal.Add<CircleCollider>(static c =>
        {
            c.IsTrigger = true;
            c.Radius = TriggerRadius;
            c.Height = 4;
        });
        // The stopping distance keeps a following animal from bumping into the player.
        var agent = animal.Add<WalkAgent>(static a => a.StoppingDistance = 0.6f);
        var model = BuildModel(look, animal.Transform, onBack);
        return animal
            .Add<T>(a =>
            {
                Configure(a, look, agent, model, LootAnimalStates.Hop);
                a.lifeTime = LifetimeSeconds;
                setup(a);
                if (!a.isClickOnly)
                    AddGroundRing(animal.Transform);
            })
            .Object;
    }

    private static void Configure(LootAnimal animal, AnimalLook look, WalkAgent agent, SceneObject model, string moveState)
    {
        animal.animalName = look.Name;
        animal.agent = agent;
        animal.modelType = LootAnimal.ModelType.USE_EXISTING;
        animal.animalModel = model;
        animal.idleAnim = moveState == LootAnimalStates.Fly ? moveState : LootAnimalStates.Idle;
        animal.moveAnim = moveState;
        animal.Object.Add<AppearanceSound>(static a => a.Sound = "loot-animal");
        animal.locationMarkerIcon = Icons.Of("moneybag");
        animal.locationMarkerColor = Palette.Gold;
    }

    private static SceneObject BuildModel(AnimalLook look, Transform? parent, Vector3 sackPosition)
    {
        var bird = AnimalModel.Of(look).Build(parent);
        bird.Name = "Bird";
        bird.Transform.LocalScale = new Vector3(Size);
        bird.Get<Animator>()!.Controller = LootAnimalStates.Controller;
        var sack = Shape.CreateObject(
            "Sack",
            MeshCache.Get(nameof(Loot), static () => Shape.Of(Loot.Sack)),
            bird.Transform.Find(PartNames.Body)
        );
        sack.Transform.LocalPosition = sackPosition;
        sack.Transform.LocalAngles = new Vector3(-16, 180, 0);
        sack.Transform.LocalScale = new Vector3(1.05f);
        sack.AddParticles(static p =>
        {
            p.Mesh = ParticleAssets.Star;
            p.Material = ParticleAssets.Glow;
            p.Colors = ParticleAssets.Gold;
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

    /// <summary>Adds the ring in which the player must stand to collect the animal.</summary>
    private static void AddGroundRing(Transform animal)
    {
        var ring = Shape.CreateObject("Ring", ParticleAssets.Ring, animal);
        ring.Transform.LocalPosition = new Vector3(0, 0.07f, 0);
        ring.Transform.LocalScale = new Vector3(TriggerRadius);
        var renderer = ring.Get<MeshRenderer>()!;
        renderer.Material = new Material(Palette.Gold) { IsUnlit = true };
        renderer.CastsShadow = false;
    }

    /// <summary>Builds the sign above an animal. It is a button if only a click collects the animal.</summary>
    private static SceneObject BuildSign(LootAnimal animal, string icon)
    {
        var holder = new SceneObject("Call", animal.Transform) { Transform = { LocalPosition = new Vector3(0, 3, 0) } };
        var picture = Picture(Icons.Of(icon), 92);
        var plate = animal.isClickOnly ? Button(ButtonLook.Bare, animal.Press, picture).Named(icon).Padded(0) : Stack(picture);
        var content = Stack(plate.Sized(124, 124).WithLook(Style.Pill with { BorderWidth = 8 }));
        var sign = Widget.Sign(holder.Transform, Vector3.Zero, content);
        holder.Add<Animator>(static a => a.Controller = HutStates.BouncingSign);
        if (animal.isClickOnly)
            sign.Object.Add<World.RiseOverPlayer>(r => r.Content = content);
        else
            sign.Object.Add<World.FadeOverPlayer>();
        holder.Add<ShowWhenNear>(n => n.Sign = sign.Object);
        return holder;
    }

    /// <summary>Sets the layer of an object and all its descendants.</summary>
    private static void SetLayerRecursively(SceneObject root, int layer)
    {
        root.Layer = layer;
        foreach (var part in root.Transform.Children)
            SetLayerRecursively(part.Object, layer);
    }
}
