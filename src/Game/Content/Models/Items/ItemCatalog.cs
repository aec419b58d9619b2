namespace Driftrow.Content.Models.Items;

/// <summary>The model of every resource.</summary>
public static class ItemCatalog
{
    /// <summary>The mesh recipes, in the order of <see cref="ResourceManager.Type"/>.</summary>
    private static readonly Action<MeshBuilder>[] Recipes =
    [
        Goods.Wood,
        Catches.Fish,
        Crops.Watermelon,
        Goods.Plastic,
        Crops.Carrot,
        Catches.Crab,
        Crops.Eggplant,
        Goods.Tin,
        Catches.Octopus,
        Goods.Egg,
        Catches.BigFish,
        Crops.Pineapple,
        Crops.Coconut,
        Goods.SeagullEgg,
        Catches.Lobster,
        Crops.Strawberry,
        Catches.Starfish,
        Crops.Banana,
        Goods.Silver,
        Crops.Mango,
        Goods.Gold,
        Goods.EagleEgg,
        Crops.Grape,
        Catches.Pearl,
        Goods.Coin,
    ];

    public static MeshData Mesh(ResourceManager.Type resource) => MeshCache.Get(resource, () => Shape.Of(Recipes[(int)resource]));

    /// <summary>A template for the item as a separate object.</summary>
    public static Template Of(ResourceManager.Type resource) =>
        new(resource.ToString(), () => Shape.CreateObject(resource.ToString(), Mesh(resource)));

    /// <summary>Draws the item at reduced tessellation as part of a larger mesh.</summary>
    public static void Draw(MeshBuilder mesh, ResourceManager.Type resource)
    {
        mesh.Tessellation = 0.75f;
        Recipes[(int)resource](mesh);
        mesh.Tessellation = 1;
    }
}
