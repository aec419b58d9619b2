using Driftrow.Content.Models.Items;
using Driftrow.Content.Models.Props;
using static ResourceManager.Type;

namespace Driftrow.Content.Models.Sources;

/// <summary>The mesh of each resource's source, such as a tree, a pond or an ore vein.</summary>
public static class SourceCatalog
{
    private static readonly Dictionary<ResourceManager.Type, Action<MeshBuilder>> recipes = new()
    {
        [WOOD] = Trees.Wood,
        [FISH] = Waters.Fish,
        [WATERMELON] = Field(WATERMELON),
        [PLASTIC] = Waters.Plastic,
        [CARROT] = Field(CARROT),
        [CRAB] = Waters.Crab,
        [EGGPLANT] = Field(EGGPLANT),
        [TIN] = Waters.Tin,
        [OCTOPUS] = Waters.Octopus,
        [EGG] = Grounds.Egg,
        [BIGFISH] = Waters.BigFish,
        [PINEAPPLE] = Field(PINEAPPLE),
        [COCONUT] = Trees.Coconut,
        [SEAGULLEGG] = Grounds.SeagullEgg,
        [LOBSTER] = Waters.Lobster,
        [STRAWBERRY] = Field(STRAWBERRY),
        [STARFISH] = Waters.Starfish,
        [BANANA] = Trees.Banana,
        [SILVER] = Grounds.Silver,
        [MANGO] = Trees.Mango,
        [GOLD] = Grounds.Gold,
        [EAGLEEGG] = Grounds.EagleEgg,
        [GRAPE] = Grounds.Grape,
        [PEARL] = Waters.Pearl,
    };

    public static bool Has(ResourceManager.Type resource) => recipes.ContainsKey(resource);

    public static MeshData Mesh(ResourceManager.Type resource) => MeshCache.Get(("source", resource), () => Shape.Of(recipes[resource]));

    /// <summary>A garden bed with a few of its crop on it, so that it is recognisable even when harvested.</summary>
    private static Action<MeshBuilder> Field(ResourceManager.Type crop) =>
        mesh =>
        {
            Beds.Bed(mesh);
            foreach (var x in new[] { -0.9f, 0, 0.9f })
            {
                using (mesh.At(x, 0.36f, 0, mesh.Between(-30, 30)))
                    ItemCatalog.Draw(mesh, crop);
            }
        };
}
