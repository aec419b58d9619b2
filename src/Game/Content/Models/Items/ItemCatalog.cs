/*
 * Maps each resource type to the method that draws it and offers that model in three forms: a
 * shared mesh, a template that creates an object from that mesh, and a direct draw into a mesh
 * under construction. Mesh and Of go through MeshCache, so their recipe runs on first use, while
 * Draw runs the recipe on each call.
 */
using static ResourceManager.Type;

namespace Driftrow.Content.Models.Items;

/// <summary>The model of every resource.</summary>
public static class ItemCatalog
{
    /// <summary>
    /// Draw, and Mesh on first use, index this table directly, so a resource without an entry
    /// throws KeyNotFoundException; Has answers beforehand whether there is one.
    /// </summary>
    private static readonly Dictionary<ResourceManager.Type, Action<MeshBuilder>> recipes = new()
    {
        [WOOD] = Goods.Wood,
        [FISH] = Catches.Fish,
        [WATERMELON] = Crops.Watermelon,
        [PLASTIC] = Goods.Plastic,
        [CARROT] = Crops.Carrot,
        [CRAB] = Catches.Crab,
        [EGGPLANT] = Crops.Eggplant,
        [TIN] = Goods.Tin,
        [OCTOPUS] = Catches.Octopus,
        [EGG] = Goods.Egg,
        [BIGFISH] = Catches.BigFish,
        [PINEAPPLE] = Crops.Pineapple,
        [COCONUT] = Crops.Coconut,
        [SEAGULLEGG] = Goods.SeagullEgg,
        [LOBSTER] = Catches.Lobster,
        [STRAWBERRY] = Crops.Strawberry,
        [STARFISH] = Catches.Starfish,
        [BANANA] = Crops.Banana,
        [SILVER] = Goods.Silver,
        [MANGO] = Crops.Mango,
        [GOLD] = Goods.Gold,
        [EAGLEEGG] = Goods.EagleEgg,
        [GRAPE] = Crops.Grape,
        [PEARL] = Catches.Pearl,
        [COIN] = Goods.Coin,
    };

    public static bool Has(ResourceManager.Type resource) => recipes.ContainsKey(resource);

    public static MeshData Mesh(ResourceManager.Type resource) => MeshCache.Get(resource, () => Shape.Of(recipes[resource]));

    /// <summary>A template for the item as a separate object.</summary>
    public static Template Of(ResourceManager.Type resource) =>
        new(resource.ToString(), () => Shape.CreateObject(resource.ToString(), Mesh(resource)));

    /// <summary>Draws the item at reduced tessellation as part of a larger mesh.</summary>
    public static void Draw(MeshBuilder mesh, ResourceManager.Type resource)
    {
        mesh.Tessellation = 0.75f;
        recipes[resource](mesh);
        // Goes back to 1, not to the value before the call, so a caller with its own tessellation
        // has to set it again.
        mesh.Tessellation = 1;
    }
}
