using Driftrow.Content.Effects;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Models.Raft;

namespace Driftrow.Content.Quests;

/// <summary>Places the items of search quests. They lie in the free corners of tiles and glitter once they can be collected.</summary>
internal static class LostItems
{
    private const float CornerOffset = (Tiles.Pitch / 2) - 0.55f;

    /// <param name="modelName">The item's key in <see cref="LostItemModels.All"/>.</param>
    /// <param name="floor">The active model of a tile.</param>
    /// <param name="index">The item's index in its quest, which selects the corner and the rotation.</param>
    /// <param name="isHidden">Whether the item starts inactive.</param>
    public static SceneObject Build(string modelName, Transform floor, int index, bool isHidden)
    {
        var side = index % 2 == 0 ? -1 : 1;
        var item = new SceneObject(modelName, floor)
        {
            Transform = { LocalPosition = new Vector3(side * CornerOffset, 0, -CornerOffset), LocalRotation = Angles.Yaw(index * 35) },
        };
        var recipe = LostItemModels.All[modelName];
        Shape.CreateObject("Model", MeshCache.Get(recipe.Method, () => Shape.Of(recipe)), item.Transform);
        var glitter = new SceneObject("Glitter", item.Transform);
        AddGlitter(glitter);
        item.Add<QuestCollectItem>(i => i.onCollectable.AddPersistent(() => glitter.SetActive(true)));
        item.SetActive(!isHidden);
        return item;
    }

    private static void AddGlitter(SceneObject holder)
    {
        holder.AddParticles(static p =>
        {
            p.Mesh = ParticleAssets.Star;
            p.Material = ParticleAssets.Glow;
            p.Colors = ParticleAssets.Gold;
            p.PerSecond = 5;
            p.Loops = true;
            p.Duration = 1;
            p.Speed = (0.6f, 1.2f);
            p.Size = (0.25f, 0.5f);
            p.Life = (0.8f, 1.4f);
            p.Radius = 0.5f;
            p.Gravity = 0;
            p.Spread = 10;
        });
        holder.SetActive(false);
    }
}
