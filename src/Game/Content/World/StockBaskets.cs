using Driftrow.Content.Models;

namespace Driftrow.Content.World;

/// <summary>Builds the row of baskets to the right of a hut.</summary>
internal static class StockBaskets
{
    /// <summary>The house's x offset, which makes room for the baskets.</summary>
    public const float HouseOffsetX = -0.35f;

    private const float Radius = 0.3f;

    /// <param name="hut">The hut whose stock the basket shows.</param>
    /// <param name="index">The basket's index from front to back, 0 to 3.</param>
    /// <param name="resource">The resource in the basket.</param>
    /// <param name="capacity">Returns the amount at which the basket is full.</param>
    public static void AddBasket(StockHut hut, int index, ResourceManager.Type resource, Func<int> capacity)
    {
        var basket = Shape.CreateObject(
            $"Basket {resource}",
            MeshCache.Get(nameof(StockBaskets), () => Shape.Of(DrawBasket)),
            hut.Transform
        );
        basket.Transform.LocalPosition = new Vector3(1.6f, 0, (index * 0.7f) - 0.35f);
        basket.Add<CircleCollider>(static c =>
        {
            c.Radius = Radius;
            c.Height = 4;
        });
        basket.Add<StockHeap>(heap =>
        {
            heap.Hut = hut;
            heap.Resource = resource;
            heap.Capacity = capacity;
        });
    }

    private static void DrawBasket(MeshBuilder mesh)
    {
        static Color Straw(int ring, int side) => Color.Hex(0xC98F4F).Shade((ring + side) % 2 == 0 ? 1.08f : 0.94f);
        mesh.Lathe([new(Radius * 0.8f, 0), new(Radius * 0.92f, 0.1f), new(Radius, 0.2f), new(Radius * 1.06f, 0.26f)], Straw, 10);
        mesh.Ring(
            new Vector3(0, 0.27f, 0),
            Radius * 1.04f,
            thickness: 0.05f,
            static part => part % 2 == 0 ? Palette.CutWood : Palette.CutWood.Shade(0.86f),
            parts: 12,
            sides: 5
        );
        mesh.Disc(new Vector3(0, 0.13f, 0), Radius * 0.95f, Color.Hex(0xB98246), 10);
    }
}
