using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Models.Sources;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static ResourceManager.Type;
using Type = ResourceManager.Type;
using Work = CharacterAnimation.Type;

namespace Driftrow.Content.World;

/// <summary>
/// Builds a resource's producer on a tile: a single source such as a tree, a crop field or an animal pen. Work zones stay clear of the
/// tile's corners, where the player stands to pay for the next tile.
/// </summary>
public static class Producers
{
    private const int StockItemCount = 5;
    private const float PromptDistance = 2.9f;
    private const int PenSize = 5;

    /// <summary>The position at which helpers work, where neither the source nor their load hides them.</summary>
    private static readonly Vector3 helperWorkPosition = new(-1.25f, 0, -0.2f);

    private static readonly Type[] choppedResources = [WOOD, COCONUT, BANANA, MANGO, SILVER, GOLD];
    private static readonly Type[] cropResources = [WATERMELON, CARROT, EGGPLANT, PINEAPPLE, STRAWBERRY, GRAPE];

    public static bool IsCrop(Type resource) => cropResources.Contains(resource);

    /// <param name="floor">The active model of the tile.</param>
    /// <param name="resource">The resource to produce.</param>
    public static ProductionBuilding Build(Transform floor, Type resource) =>
        IsCrop(resource) ? BuildField(floor, resource)
        : resource == EGG ? BuildPen(floor)
        : BuildSource(floor, resource);

    private static ProductionBuilding BuildSource(Transform floor, Type resource)
    {
        var source = new SceneObject($"{resource} Source", floor);
        var isChopped = choppedResources.Contains(resource);
        // The collider keeps characters out of a pond but leaves a path between it and the rail.
        source.Add<CircleCollider>(c =>
        {
            c.Radius = isChopped ? 0.5f : 0.7f;
            c.Height = 4;
        });
        var model = Shape.CreateObject("Model", SourceCatalog.Mesh(resource), source.Transform);
        if (!isChopped)
            model.Transform.LocalScale = new Vector3(0.85f);
        model.Add<Wobble>();
        if (isChopped)
            model.Add<OcclusionFade>(static f =>
            {
                f.HalfWidth = 1.3f;
                f.Depth = 2.9f;
            });
        AddZone(
            source,
            static zone =>
            {
                // Rotated by 45 degrees, the zone reaches towards the tile's sides and stays clear of its corners.
                zone.Transform.LocalRotation = Angles.Yaw(45);
                zone.Add<BoxCollider>(static c =>
                {
                    c.IsTrigger = true;
                    c.Center = Vector3.UnitY;
                    c.Size = new Vector3(1.85f, 2, 1.85f);
                });
            }
        );
        var heap = source.Add<ProductionAnimation>(a =>
        {
            a.animationType = ProductionAnimation.AnimationType.ADD_MODELS;
            a.addModels = [.. Enumerable.Range(0, StockItemCount).Select(i => BuildStockItem(source.Transform, resource, i))];
        });
        return source.Add<ProductionBuilding>(p =>
        {
            Configure(p, resource, isChopped ? Work.HARVEST_TREE : Work.HARVEST_NET);
            p.productionAnimation = heap;
            p.harvestAnimation = heap;
            p.defaultHarvestPoint = new SceneObject("Harvest Point", source.Transform)
            {
                Transform = { LocalPosition = helperWorkPosition },
            }.Transform;
        });
    }

    /// <summary>Builds one of the items that lie in front of a source to show its stock.</summary>
    private static SceneObject BuildStockItem(Transform source, Type resource, int index)
    {
        var item = Shape.CreateObject($"Ready {index}", ItemCatalog.Mesh(resource), source);
        var rotation = Angles.Yaw(180 + ((index - (StockItemCount / 2)) * 32));
        item.Transform.LocalPosition = Vector3.Transform(new Vector3(0, 0, 1.35f), rotation);
        item.Transform.LocalRotation = Angles.Yaw(index * 70);
        item.Transform.LocalScale = new Vector3(0.62f);
        return item;
    }

    private static ProductionBuilding BuildField(Transform floor, Type resource)
    {
        var field = new SceneObject($"{resource} Field", floor);
        AddZone(
            field,
            static zone =>
                zone.Add<BoxCollider>(c =>
                {
                    c.IsTrigger = true;
                    c.Center = new Vector3(0, 1, 0);
                    c.Size = new Vector3(1.5f, 2, 1.1f);
                })
        );
        return field.Add<ProductionBuildingCropField>(p =>
        {
            Configure(p, resource, Work.HARVEST_CROP);
            p.maxProduction = FieldGround.Columns * FieldGround.Rows;
            // Crops are harvested very quickly, so a field regrows only one per second.
            p.timeToMaxProduction = p.maxProduction;
            p.crops =
            [
                .. Enumerable
                    .Range(0, p.maxProduction)
                    .Select(i => new SceneObject($"Crop {i}", field.Transform)
                    {
                        Transform = { LocalPosition = FieldGround.PositionOf(i) },
                    }),
            ];
            p.cropModelPosOffset = new Vector3(0, 0.42f, 0);
            p.harvestRadius = 0.75f;
            // Harvest boosts have no effect on picked crops, so no golden tool is offered here.
            p.allowGoldenTools = false;
        });
    }

    private static ProductionBuilding BuildPen(Transform floor)
    {
        var pen = new SceneObject("Pen", floor);
        var house = Shape.CreateObject("Hen House", SourceCatalog.Mesh(EGG), pen.Transform);
        house.Transform.LocalPosition = new Vector3(1.2f, 0, 1.25f);
        house.Transform.LocalScale = new Vector3(0.6f);
        house.Add<CircleCollider>(static c =>
        {
            c.Radius = 0.55f;
            c.Height = 4;
        });
        AddZone(
            pen,
            static zone =>
                zone.Add<BoxCollider>(c =>
                {
                    c.IsTrigger = true;
                    c.Center = new Vector3(0, 1, 0);
                    c.Size = new Vector3(1.3f, 2, 1.3f);
                })
        );
        return pen.Add<ProductionBuildingAnimalPen>(p =>
        {
            Configure(p, EGG, Work.HARVEST_NET);
            p.maxProduction = PenSize;
            p.roamDistance = 1;
            p.animalTemplates = [AnimalModel.Of(AnimalCatalog.Helpers[CharacterManager.Characters.ROOSTER], AnimalModel.LowTessellation)];
            p.productTemplate = ItemCatalog.Of(EGG);
        });
    }

    private static void Configure(ProductionBuilding producer, Type resource, Work work)
    {
        producer.resourceType = resource;
        producer.characterHarvestAnimation = work;
        // The prompt goes above a tree's crown, otherwise at the far side, where it hides no worker.
        var promptPosition = work == Work.HARVEST_TREE ? new Vector3(0, 2.8f, 0) : new Vector3(0, 1.3f, 1.2f);
        var icon = Icons.Of(resource.ToString().ToLowerInvariant());
        producer.UIHarvestPrompt = Widget
            .Sign(producer.Transform, promptPosition, Row(Picture(icon, 54)).WithLook(Style.Pill).Padded(10))
            .Object;
        // Hide the prompt at close range, where it would cover the player.
        producer.UIHarvestPrompt.Add<VisibleInRange>(static s => s.MinDistance = PromptDistance);
    }

    private static void AddZone(SceneObject producer, Action<SceneObject> addCollider) =>
        addCollider(new SceneObject("Zone", producer.Transform) { Layer = Layers.Of("Zone") });
}
