using Driftrow.Content.Models;
using Driftrow.Content.Models.Items;

namespace Driftrow.Content.World;

/// <summary>A basket at a hut, whose heap of goods grows with the stock of a resource.</summary>
internal sealed class StockHeap : Component
{
    private const float ItemSize = 0.34f;
    private const float PopTime = 0.3f;

    /// <summary>The items' positions: four at the bottom, three above them and one on top.</summary>
    private static readonly Vector3[] itemPositions =
    [
        new(-0.13f, 0.16f, -0.11f),
        new(0.13f, 0.16f, 0.11f),
        new(0.12f, 0.17f, -0.13f),
        new(-0.12f, 0.17f, 0.13f),
        new(0, 0.33f, -0.12f),
        new(-0.11f, 0.34f, 0.07f),
        new(0.12f, 0.34f, 0.07f),
        new(0, 0.5f, 0),
    ];

    private readonly List<SceneObject> goods = [];
    private int visibleCount;

    public StockHut Hut { get; set; } = null!;

    public ResourceManager.Type Resource { get; set; }

    /// <summary>Returns the amount at which the basket is full.</summary>
    public Func<int> Capacity { get; set; } = static () => 1;

    protected override void OnStarted()
    {
        foreach (var position in itemPositions)
            goods.Add(BuildItem(position));
        Hut.inventory.onContentsChanged.Add(Refresh);
        // Wait a frame, until the hut has been initialised and its capacities are set.
        this.After(0, Refresh);
    }

    protected override void OnDestroyed() => Hut.inventory?.onContentsChanged.Remove(Refresh);

    private void Refresh()
    {
        var fillFraction = (float)Hut.inventory.GetResource(Resource) / Math.Max(1, Capacity());
        var targetCount = Math.Min((int)MathF.Ceiling(fillFraction * itemPositions.Length), itemPositions.Length);
        for (var i = 0; i < goods.Count; i++)
        {
            goods[i].SetActive(i < targetCount);
            if (i >= visibleCount && i < targetCount)
                Pop(goods[i].Transform);
        }

        visibleCount = targetCount;
    }

    private SceneObject BuildItem(Vector3 position)
    {
        var item = Shape.CreateObject("Item", ItemCatalog.Mesh(Resource), Transform);
        GameUtil.SizeObjectToFixedWorldSize(item, ItemSize);
        item.Transform.LocalPosition = position;
        item.Transform.LocalRotation = Angles.Yaw(position.X * 900);
        item.SetActive(false);
        return item;
    }

    private static void Pop(Transform item)
    {
        var size = item.LocalScale;
        SimpleAnimation.AnimateLinear(
            PopTime,
            t =>
            {
                if (item.IsAlive())
                    item.LocalScale = size * (t + (0.6f * MathF.Sin(t * MathF.PI)));
            }
        );
    }
}
