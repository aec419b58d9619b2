/*
 * Assembles a warehouse hut under a tile's model and returns its WarehouseBuilding. The house,
 * door zone, signs and marker points are created as children of the hut and handed to the
 * component. The collections and their baskets come last, one pair for each resource passed in, in
 * the order of the arguments. With no resources the hut is still built, but without collections.
 */
using Driftrow.Content.Models.Huts;
using Driftrow.Content.Motions;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using Type = ResourceManager.Type;

namespace Driftrow.Content.World;

/// <summary>Builds a warehouse, with a basket for each resource that its helpers deliver.</summary>
public static class Barn
{
    /// <summary>The flight time of deposited goods, after which the house animates.</summary>
    private const float GoodsFlightSeconds = 0.5f;

    /// <param name="floor">The active model of the tile.</param>
    /// <param name="resources">The stored resources. One helper can be hired for each.</param>
    public static WarehouseBuilding Build(Transform floor, params ReadOnlySpan<Type> resources)
    {
        var hut = new SceneObject("Warehouse", floor);
        var house = HutFrame.BuildHouse(
            hut.Transform,
            StockBaskets.HouseOffsetX,
            new Box(new(-1.65f, 0, -1.1f), new(1.65f, 3.1f, 1.4f)),
            Huts.Warehouse
        );
        HutFrame.BuildDoorZone(hut.Transform, "box");
        var barn = hut.Add<WarehouseBuilding>();
        barn.hutMesh = house.GetInChildren<MeshRenderer>();
        barn.transparentMaterial = new Material(Color.White.WithAlpha(0.35f));
        barn.helperTemplate = HelperTemplate.Template;
        // Helpers' spawn point lies 0.7 to the side of the door, while the collection point is the
        // door position itself.
        barn.spawnPoint = CreatePoint(hut, HutFrame.DoorPosition + new Vector3(0.7f, 0, 0));
        barn.collectionPoint = CreatePoint(hut, HutFrame.DoorPosition);
        // Each deposit starts its own delay, so the house reacts when the goods land and not when
        // they leave the helper.
        barn.onHelperDeposit.AddPersistent(() => barn.After(GoodsFlightSeconds, () => house.Play(HutStates.Work, at: 0)));
        barn.affordablePrompt = HutFrame.BuildAffordableSign(hut.Transform);
        barn.npcAffordablePrompt = HutFrame.BuildRoofSign(
            hut.Transform,
            "Vacancy",
            1.05f,
            Stack(Picture(Icons.Of("paw"), 58)).Sized(86, 86).WithLook(Style.Pill)
        );
        barn.inventoryDisplay = StockSign.Build(hut.Transform, new Vector3(StockBaskets.HouseOffsetX, 2.9f, 0.2f));
        foreach (var resource in resources)
        {
            var collection = new WarehouseBuilding.Collection { resource = resource };
            // The count is read before the collection is added, so the first resource gets index 0
            // and the second index 1. Adding first would shift each basket by one. The maximum is
            // passed as a function, so a later change of maxAmount is seen whenever it is called.
            StockBaskets.AddBasket(barn, barn.collections.Count, resource, () => collection.maxAmount);
            barn.collections.Add(collection);
        }

        return barn;
    }

    private static Transform CreatePoint(SceneObject hut, Vector3 position) =>
        new SceneObject("Place", hut.Transform) { Transform = { LocalPosition = position } }.Transform;
}
