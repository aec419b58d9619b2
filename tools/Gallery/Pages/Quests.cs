using System.Numerics;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Models.Raft;
using Driftrow.Engine;
using Driftrow.Engine.Animation;
using Driftrow.Engine.Graphics;

namespace Driftrow.Gallery.Pages;

/// <summary>The quest givers, on their own and on the raft.</summary>
public static class Quests
{
    /// <summary>All quest givers side by side, with the items of the search quests.</summary>
    public static void Visitors()
    {
        new SceneObject("Sea") { Transform = { LocalPosition = new Vector3(0, -0.62f, 0) } }.Add<WaterSurface>();
        for (var i = 0; i < 6; i++)
            Shape.CreateObject("Tile", Shape.Of(Tiles.Planks, i + 1)).Transform.LocalPosition =
                new Vector3((i % 2) - 0.5f, 0, (i / 2) - 1) * Tiles.Pitch;
        foreach (var (i, look) in QuestVisitors.All.Values.Index())
        {
            var visitor = AnimalModel.Of(look).Build();
            visitor.Transform.LocalPosition = new Vector3(((i % 3) - 1) * 2.2f, 0, 4.4f - (i / 3 * 3.1f));
            visitor.Transform.LocalRotation = Angles.Yaw(180);
            visitor.Get<Animator>()!.Play(AnimalStates.Idle, at: i * 0.13f);
        }

        foreach (var (i, recipe) in LostItemModels.All.Values.Index())
            Shape.CreateObject("Find", Shape.Of(recipe)).Transform.LocalPosition = new Vector3(0.4f + (i * 1.2f), 0, -2.2f);
        new SceneObject("Camera").Add<Camera>(static camera =>
        {
            camera.IsMain = true;
            camera.Transform.Position = new Vector3(0, 9, -10);
            camera.Transform.LookAt(new Vector3(0, 0.6f, 0.6f));
        });
    }

    /// <summary>The tutorial's instruction in its lower position, where it does not hide the arrow.</summary>
    public static void Lesson()
    {
        Content.Scenes.GameScene.Build();
        new SceneObject("Pupil").Add<TeleportNearTarget>();
    }

    public static void Offer() => OpenAtQuestGiver("letters", static _ => { });

    public static void Search() => OpenAtQuestGiver("letters", static visitor => visitor.quest.Assign());

    public static void Soup() => OpenAtQuestGiver("soup", static _ => { }, 40);

    public static void Nap() => OpenAtQuestGiver("nap", static _ => { }, 40);

    public static void Reward() =>
        Screens.Open(static () => UIQuestRewardScreen.instance!.Show(global::Reward.MakeMoneyReward(1500), null));

    /// <param name="quest">The id of the quest whose giver the player is teleported to.</param>
    /// <param name="then">Runs when the player has arrived.</param>
    /// <param name="tiles">The number of unlocked tiles.</param>
    private static void OpenAtQuestGiver(string quest, Action<QuestCharacter> then, int tiles = 16) =>
        Screens.Open(
            () =>
            {
                var visitor = Engine.Scenes.FindAll<QuestCharacter>().Single(v => v.id == quest);
                Player.instance!.Teleport(visitor.interactionPoint.Transform.Position);
                then(visitor);
            },
            tiles
        );

    private sealed class TeleportNearTarget : Component
    {
        protected override void OnStarted() =>
            this.After(
                0.5f,
                static () => Player.instance!.Teleport(FTUEManager.instance!.Target!.Position + new Vector3(0.8f, -0.6f, -5.4f))
            );
    }
}
