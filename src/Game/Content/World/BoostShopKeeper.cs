/*
 * Builds the keeper as a child of the shop, so it moves and turns with the building. The animal
 * model, collider and speech bubble are attached first, then the BoostShopCharacter that is
 * returned, with its id and lines set.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;

namespace Driftrow.Content.World;

/// <summary>Builds the shopkeeper who stands beside the boost shop.</summary>
public static class BoostShopKeeper
{
    private const float BubbleHeight = 2.2f;

    private static readonly Vector3 position = new(1.5f, 0, -0.2f);

    /// <summary>
    /// The copy leaves the shared sea otter unchanged. Body features are replaced outright, while
    /// the head keeps the otter's own and gains a hat.
    /// </summary>
    private static readonly AnimalLook look = SeaAnimals.SeaOtter with
    {
        Name = "Keeper",
        BodyFeatures = [Coats.Belly(), Clothing.Jacket(Palette.Red, Palette.Gold)],
        HeadFeatures = [.. SeaAnimals.SeaOtter.HeadFeatures, Clothing.CaptainHat],
    };

    private static readonly string[] thoughts =
    [
        "A fresh breeze is coming up. I can feel it in my whiskers.",
        "Golden tools? I polish them every night.",
        "Somebody has to keep the light burning.",
        "The more hands, the more fish.",
        "I once saw a shark smile. It had a piece of raft between its teeth.",
        "Customers tip better when the sun shines.",
    ];

    public static BoostShopCharacter Build(Transform shop)
    {
        // Everything attached below the keeper inherits the 0.75 scale, so sizes given there are
        // in the keeper's units.
        var keeper = new SceneObject("Keeper", shop)
        {
            Transform =
            {
                LocalPosition = position,
                LocalRotation = Angles.Yaw(195),
                LocalScale = new Vector3(0.75f),
            },
        };
        AnimalModel.Of(look).Build(keeper.Transform);
        keeper.Add<CircleCollider>(static c => c.Radius = 0.5f);
        SpeechBubble.Build(keeper.Transform, BubbleHeight);
        return keeper.Add<BoostShopCharacter>(static k =>
        {
            k.id = "boostShop";
            // Spread into a new collection, so the component doesn't hold the static array itself.
            k.randomThoughts = [.. thoughts];
        });
    }
}
