/*
 * Sets up a small raft on water with the managers that effects rely on, then sets off the whole
 * collection again and again. Build creates ResourceManager and FXManager before EffectLoop,
 * because the spawners call the static methods of FXManager. When EffectLoop starts, it schedules
 * the jumping fish, places one golden tool that stays, and plays a first round before handing
 * ShowAll to the repeating invoker.
 */
using System.Numerics;
using Driftrow.Content.Effects;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Models.Raft;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Widgets;

namespace Driftrow.Gallery.Pages;

/// <summary>Plays all effects repeatedly.</summary>
public static class Effects
{
    public static void Build()
    {
        var raft = new SceneObject("Raft").Transform;
        new SceneObject("Sea") { Transform = { LocalPosition = new Vector3(0, -0.62f, 0) } }.Add<WaterSurface>();
        for (var i = 0; i < 12; i++)
        {
            // The loop index also varies the planks from tile to tile, counted from 1.
            var tile = Shape.CreateObject("Tile", Shape.Of(Tiles.Planks, i + 1), raft);
            // Fills 4 rows of 3 around the origin: tile 0 lands at (-1, -1.5) and tile 11 at (1,
            // 1.5), both times the pitch. The row relies on integer division.
            tile.Transform.LocalPosition = new Vector3((i % 3) - 1, 0, (i / 3) - 1.5f) * Tiles.Pitch;
        }

        // Wood is the one resource that the spawners below ask for, so a spawner for another type
        // would need an entry here too.
        new SceneObject("Resources").Add<ResourceManager>(m =>
            m.data = [new() { type = ResourceManager.Type.WOOD, icon = Icons.Of("wood") }]
        );
        new SceneObject("Effects").Add<FXManager>(EffectTable.Fill);
        new SceneObject("Play").Add<EffectLoop>();
        new SceneObject("Camera").Add<Camera>(camera =>
        {
            camera.IsMain = true;
            camera.Transform.Position = new Vector3(0, 15, -10);
            camera.Transform.LookAt(Vector3.Zero);
        });
    }

    private sealed class EffectLoop : Component
    {
        /// <summary>
        /// Each entry is a lambda, so an effect is created when the entry is called and anew in
        /// every round. The positions are spread out to keep effects that play together apart.
        /// </summary>
        private static readonly Action[] spawners =
        [
            () => FXManager.MakeHarvestParticle(new Vector3(-4, 0.5f, 4)),
            () => FXManager.MakeCoin(new Vector3(-4, 1, 1), new Vector3(-1, 0, 1), 2),
            () => FXManager.MakeAmountCoin(1250, new Vector3(0, 1, 1), new Vector3(3.5f, 0, 1), 2, withExplosion: true),
            () => FXManager.MakeCoinExplosion(new Vector3(0, 0.5f, 4.5f)),
            () => FXManager.MakeResource(ResourceManager.Type.WOOD, 12, new Vector3(-4, 0, -2), new Vector3(-1, 0, -2), 2),
            () => FXManager.MakeDamageNumber(1234, new Vector3(1, 1, -2)),
            () => FXManager.MakeFloatingText("Lovely!", new Vector3(3.5f, 1, -2)),
            () => FXManager.MakeConfetti(new Vector3(3.5f, 0.5f, 4)),
            () => FXManager.MakeWaterSplash(new Vector3(0, 0, 9.5f)),
        ];

        protected override void OnStarted()
        {
            CInvoker.InvokeDelayedRepeating(static () => FXManager.MakeSplashFish(new Vector3(-2.5f, 0, -5)), 0.1f, 1);
            ShowGoldenTool();
            // Called directly so that the first round does not have to wait for the repeating
            // timer.
            ShowAll();
            CInvoker.InvokeDelayedRepeating(ShowAll, 2, 1000);
        }

        private static void ShowGoldenTool()
        {
            var pickup = GoldenTools.Place().Build();
            pickup.Transform.Position = new Vector3(2, 0, -5);
            // The axe is built as a child of the pickup's mount point and so moves with it. The
            // pickup must therefore exist first.
            var axe = Tools.Of("Axe", Tools.Axe, isGolden: true).Build(pickup.Get<GoldenTool>()!.mountPoint.Transform);
            axe.Transform.LocalScale = new Vector3(3);
        }

        private static void ShowAll()
        {
            foreach (var spawn in spawners)
                spawn();
        }
    }
}
