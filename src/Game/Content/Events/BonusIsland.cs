using Driftrow.Content.Interface;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Props;
using Driftrow.Content.World;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Events;

/// <summary>Builds the bonus island, a distant island with treasure chests that the player visits for a limited time.</summary>
internal static class BonusIsland
{
    /// <summary>
    /// The coins in a chest while wood is the player's best resource. A coin is worth a tenth of the best resource's producer. In the
    /// beginning that is little next to a tile's price, so the chests hold more then.
    /// </summary>
    private const float CoinsInFirstChests = 16;

    private const int MinCoinsInChest = 2;
    private const int HitsPerChest = 2;

    /// <summary>Seconds until a chest is full again. Given the distances between the chests, a player empties 3 to 9 of them in a trip.</summary>
    private const float RefillSeconds = 14;

    private static readonly Vector3 islandPosition = new(8, 0, -160);
    private static readonly (float X, float Z)[] chestPositions =
    [
        (-6, 5.6f),
        (0, 6.5f),
        (6, 6),
        (-6.5f, -0.6f),
        (6.3f, 0.2f),
        (-5, -6.5f),
        (1, -6),
        (6.5f, -6.4f),
    ];

    /// <param name="player">The regular player character, which stays on the raft.</param>
    /// <param name="joystick">Controls both the regular character and the one on the island.</param>
    public static VIPIslandManager Build(Player player, SimpleUIJoystick joystick)
    {
        var island = new SceneObject("Bonus Island") { Transform = { LocalPosition = islandPosition } };
        IslandGround.Build(island.Transform);
        List<ProductionBuilding> treasure = [.. chestPositions.Select(at => BuildChest(island.Transform, new Vector3(at.X, 0, at.Z)))];
        island.Add<FillChestsOnEnable>(f => f.Chests = treasure);
        var visitor = BuildIslandPlayer(island.Transform, joystick);
        island.SetActive(false);
        var travel = TravelScreen.Build(out var text).Object;
        travel.SetActive(false);
        return new SceneObject("Trips").Add<VIPIslandManager>(m =>
        {
            m.vipLevel = island;
            m.vipCharacter = visitor;
            m.player = player;
            m.vipCharacterStartPos = islandPosition;
            m.transitionScreen = travel;
            m.transitionText = text;
        });
    }

    private static ProductionBuilding BuildChest(Transform island, Vector3 at)
    {
        var chest = new SceneObject("Chest", island) { Transform = { LocalPosition = at } };
        Shape
            .CreateObject("Model", MeshCache.Get(nameof(Seaside.Treasure), static () => Shape.Of(Seaside.Treasure)), chest.Transform)
            .Add<Wobble>();
        chest.Add<CircleCollider>(static c => c.Radius = 0.65f);
        new SceneObject("Zone", chest.Transform) { Layer = Layers.Of("Zone") }.Add<CircleCollider>(static c =>
        {
            c.IsTrigger = true;
            c.Radius = 1.5f;
        });
        var prompt = Widget.Sign(
            chest.Transform,
            new Vector3(0, 1.9f, 0),
            Row(Picture(Icons.Of("coin"), 80)).WithLook(Style.Pill).Padded(10)
        );
        return chest.Add<ProductionBuilding>(p =>
        {
            p.resourceType = ResourceManager.Type.COIN;
            p.characterHarvestAnimation = CharacterAnimation.Type.HARVEST_TREE;
            p.allowGoldenTools = false;
            p.maxProduction = MinCoinsInChest;
            p.timeToMaxProduction = RefillSeconds;
            p.UIHarvestPrompt = prompt.Object;
            p.onHarvest.AddPersistent(() =>
            {
                FXManager.MakeCoinExplosion(chest.Transform.Position + Vector3.UnitY);
                SoundManager.PlaySound(SoundManager.SoundEventType.COIN_COUNT);
            });
        });
    }

    private static BonusIslandPlayer BuildIslandPlayer(Transform island, SimpleUIJoystick joystick)
    {
        var visitor = new SceneObject("Visitor", island) { Layer = Layers.Of("Player") };
        SkinSetup.AddSkinComponent(visitor, WorkerModel.Of(AnimalCatalog.Sailor).Build(visitor.Transform).Transform);
        Sailor.AddCarriedStack(visitor.Transform);
        visitor.Add<CharacterMover>(static m => m.Radius = 0.55f);
        visitor.Add<CharacterActions>(static a => a.supportedActions = [CharacterActions.Action.HARVEST]);
        return visitor.Add<BonusIslandPlayer>(p =>
        {
            p.id = "visitor";
            p.joystick = joystick;
        });
    }

    /// <summary>Coins decline with the best resource's tier, and with the tile prices of later rafts.</summary>
    private static int GetCoinsInChest()
    {
        var tier = ResourceManager.HighestResource?.tier ?? 1;
        var coins = CoinsInFirstChests * PrestigeManager.prestigeRaftUnlockCostModifier / tier;
        return Math.Max(MinCoinsInChest, (int)MathF.Ceiling(coins));
    }

    /// <summary>Fills all chests whenever the island is activated.</summary>
    private sealed class FillChestsOnEnable : Component
    {
        public IReadOnlyList<ProductionBuilding> Chests { get; set; } = [];

        /// <summary>Waits briefly, because the chests start after the island is enabled.</summary>
        protected override void OnEnabled() =>
            this.After(
                0.5f,
                () =>
                {
                    var coins = GetCoinsInChest();
                    foreach (var chest in Chests)
                    {
                        chest.maxProduction = coins;
                        chest.minHarvestYield = chest.maxHarvestYield = (coins + 1) / HitsPerChest;
                        chest.ProduceAll();
                    }
                }
            );
    }
}
