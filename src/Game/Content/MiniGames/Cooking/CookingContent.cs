/*
 * Supplies what the cooking game needs: BuildShared creates the MealManager with one meal and the
 * screen, and AddProps places a kitchen with its stall on a floor. The meal is a list of steps,
 * each with an action, a food and an icon for the screen.
 */
using Driftrow.Content.Tables;
using Driftrow.Widgets;
using static MealManager.Meals;

namespace Driftrow.Content.MiniGames.Cooking;

/// <summary>Builds the cooking game's meal, its screen, and the kitchens on their tiles.</summary>
internal sealed class CookingContent : MinigameContent
{
    public override void BuildShared()
    {
        new SceneObject("Meals").Add<MealManager>(static manager => manager.meals = [FishPlatter()]);
        CookingScreen.Build();
    }

    public override void AddProps(MinigameRow row, RaftMinigame minigame, Transform floor)
    {
        // The station plays two parts: its idleModels is the stall that is placed next, and its
        // object becomes the minigame's gameScene.
        var station = Kitchen.Build(floor);
        station.idleModels = Props.Model("Kitchen Stall", KitchenModels.Stall, floor, Props.BehindZone(row, 1.25f));
        Props.AddObstacle(station.idleModels, width: 1.9f, depth: 0.6f);
        minigame.gameScene = station.Object;
    }

    /// <summary>
    /// The step order is the recipe: fish takes one instant step, then carrot and watermelon take
    /// three each. Each food used in a step is also listed as a required ingredient.
    /// </summary>
    private static MealManager.Meals FishPlatter() =>
        new()
        {
            mealName = "Fish Platter",
            requiredIngredients =
            [
                .. new[] { Foods.Fish, Foods.Carrot, Foods.Watermelon }.Select(static food => new Ingredients
                {
                    ingredient = food.type,
                    count = 1,
                }),
            ],
            steps =
            [
                Step(miniGameTypes.COOK, Foods.Fish, "pan", isInstant: true),
                Step(miniGameTypes.CHOP, Foods.Carrot, "carrot"),
                Step(miniGameTypes.SLIDE_POT, Foods.Carrot, "pot"),
                Step(miniGameTypes.BOIL, Foods.Carrot, "hold"),
                Step(miniGameTypes.CHOP, Foods.Watermelon, "watermelon"),
                Step(miniGameTypes.SLIDE_PLATE, Foods.Watermelon, "plate"),
                Step(miniGameTypes.PLATE, Foods.Watermelon, "star"),
            ],
        };

    /// <summary>
    /// Takes the ingredient type and the model from the same template, so the two cannot differ.
    /// </summary>
    private static Steps Step(miniGameTypes type, FoodTemplate food, string icon, bool isInstant = false) =>
        new()
        {
            miniGameType = type,
            ingredientForStep = food.type,
            foodModel = food,
            isInstant = isInstant,
            UiIcon = Icons.Of(icon),
        };
}
