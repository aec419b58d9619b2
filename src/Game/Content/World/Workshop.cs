using Driftrow.Content.Models.Huts;
using Driftrow.Content.Motions;
using Type = ResourceManager.Type;

namespace Driftrow.Content.World;

/// <summary>Builds a workshop, which crafts one resource from another, with a basket for each product.</summary>
public static class Workshop
{
    /// <param name="floor">The active model of the tile.</param>
    /// <param name="recipes">For each recipe, the amount of input that yields one unit of output.</param>
    public static CraftBuilding Build(Transform floor, params ReadOnlySpan<(int Amount, Type Input, Type Output)> recipes)
    {
        var hut = new SceneObject("Workshop", floor);
        var house = HutFrame.BuildHouse(
            hut.Transform,
            StockBaskets.HouseOffsetX,
            new Box(new(-1.5f, 0, -1.15f), new(1.5f, 3.2f, 1.4f)),
            Huts.Craft
        );
        house.Object.Add<OcclusionFade>();
        HutFrame.BuildDoorZone(hut.Transform, "gear");
        var craft = hut.Add<CraftBuilding>();
        craft.modelAnimator = house;
        craft.affordablePrompt = HutFrame.BuildAffordableSign(hut.Transform);
        craft.inventoryDisplay = StockSign.Build(hut.Transform, new Vector3(StockBaskets.HouseOffsetX, 2.9f, 0.2f));
        foreach (var (amount, input, output) in recipes)
        {
            var recipe = new CraftBuilding.Craftable
            {
                inputResource = new CraftBuilding.CraftInput { resource = input, amount = amount },
                outputResource = output,
                animationSequence = HutStates.Work,
            };
            StockBaskets.AddBasket(craft, craft.craftables.Count, output, () => recipe.capacity);
            craft.craftables.Add(recipe);
        }

        return craft;
    }
}
