using Driftrow.Content.Models;
using Driftrow.Content.Models.Raft;
using Driftrow.Content.Models.Sources;
using Driftrow.Content.Tables;
using Type = ResourceManager.Type;

namespace Driftrow.Content.World;

/// <summary>Builds the producer, hut, shop or decoration that the tables assign to a tile.</summary>
internal sealed class TileContent(WorldTables tables)
{
    private const int Variants = 6;

    /// <summary>The height of a decoration's colliders: too high to step onto, although half of it is below the ground.</summary>
    private const float ColliderHeight = 4;

    /// <summary>The depth of ground that an object hides from the camera, per unit of its height.</summary>
    private const float HiddenDepthPerHeight = 0.55f;

    /// <summary>Whether the name is that of a decoration or a shop.</summary>
    public static bool IsKnown(string name) => TileDecoration.Of(name) != null || Shops.Builders.ContainsKey(name);

    /// <summary>The ground with its low decorations, as one mesh.</summary>
    public static MeshData GroundOf(TileRow tile)
    {
        var variant = ((tile.Column * 31) + (tile.Row * 17)) & int.MaxValue;
        var lowDecoration = TileDecoration.IsTall(tile.Holds) ? null : TileDecoration.Of(tile.Holds);
        var isField = Enum.TryParse<Type>(tile.Holds, out var resource) && Producers.IsCrop(resource);
        return MeshCache.Get(
            (tile.Ground, variant % Variants, lowDecoration, isField),
            () =>
                Shape.Of(
                    mesh =>
                    {
                        GroundOf(tile.Ground)(mesh);
                        if (isField)
                            FieldGround.Draw(mesh);
                        lowDecoration?.Draw(mesh);
                    },
                    (variant % Variants) + 1
                )
        );
    }

    /// <summary>Builds and caches the tile's meshes ahead of their first use.</summary>
    public static void Prepare(TileRow tile)
    {
        GroundOf(tile);
        if (TileDecoration.IsTall(tile.Holds))
            TallMesh(tile.Holds);
        if (Enum.TryParse<Type>(tile.Holds, out var resource) && !Producers.IsCrop(resource))
            SourceCatalog.Mesh(resource);
    }

    public void Build(TileRow row, WorldSegment tile)
    {
        var floor = tile.activeModel.Transform;
        foreach (var (x, z, radius) in TileDecoration.Of(row.Holds)?.Colliders ?? [])
        {
            var solid = new SceneObject("Solid", floor) { Transform = { LocalPosition = new Vector3(x, 0, z) } };
            solid.Add<CircleCollider>(c =>
            {
                c.Radius = radius;
                c.Height = ColliderHeight;
            });
        }

        if (TileDecoration.IsTall(row.Holds))
            BuildTallDecoration(row.Holds, floor);
        else if (Enum.TryParse<Type>(row.Holds, out var resource))
            Producers.Build(floor, resource);
        else if (tables.Huts.FirstOrDefault(hut => hut.Hut == row.Holds) is { } hut)
            Build(hut, floor);
        else if (tables.Recipes.Where(recipe => recipe.Hut == row.Holds).ToList() is { Count: > 0 } recipes)
            Workshop.Build(floor, [.. recipes.Select(static r => (r.Amount, r.Input, r.Output))]);
        else if (Shops.Builders.TryGetValue(row.Holds, out var shop))
            shop(floor);
    }

    private static MeshData TallMesh(string name) =>
        MeshCache.Get((nameof(TileDecoration), name), () => Shape.Of(TileDecoration.Of(name)!.Draw));

    private static void BuildTallDecoration(string name, Transform floor)
    {
        var mesh = TallMesh(name);
        var center = mesh.Bounds.Center;
        var size = mesh.Bounds.Size;
        var origin = new Vector3(center.X, 0, center.Z - (size.Z / 4));
        var decoration = new SceneObject(name, floor) { Transform = { LocalPosition = origin } };
        Shape.CreateObject("Model", mesh, decoration.Transform).Transform.LocalPosition = -origin;
        decoration.Add<OcclusionFade>(f =>
        {
            f.HalfWidth = size.X / 2;
            f.Depth = (size.Z * 0.75f) + (size.Y * HiddenDepthPerHeight);
        });
    }

    private static void Build(HutRow hut, Transform floor)
    {
        if (hut.Kind == HutRow.HutKind.Market)
        {
            var market = Market.Build(floor, hut.Hut.Replace(" Market", ""), hut.Color, hut.Goods);
            // The fish market is the first that must be bought, so players who have fish are guided to it.
            if (hut.Goods.Contains(Type.FISH))
                MarketGuide.Build(floor.Parent!, market, Type.FISH);
            return;
        }

        // The wood helper is hired for free in the tutorial.
        foreach (var collection in Barn.Build(floor, hut.Goods).collections)
            collection.isOnBoardingHelper = collection.resource == Type.WOOD;
    }

    private static Action<MeshBuilder> GroundOf(TileRow.GroundKind ground) =>
        ground switch
        {
            TileRow.GroundKind.Grass => Tiles.Grass,
            TileRow.GroundKind.Sand => Tiles.Sand,
            TileRow.GroundKind.Stone => Tiles.Stone,
            _ => Tiles.Planks,
        };
}
