using System.Numerics;
using Code.ZPSDKControllers;
using Driftrow.Content.Interface;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Nature;
using Driftrow.Content.Models.Props;
using Driftrow.Content.Models.Raft;
using Driftrow.Engine.Animation;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;

namespace Driftrow.Content.Scenes;

/// <summary>The first picture: the raft arrives at dawn, while the game gets ready.</summary>
public static class Launch
{
    public const string Path = "Launch";

    public static void Build()
    {
        Managers.Sounds();
        Dawn.Rise();
        Sea.Water();
        Sea.Rock(-9, 16, 2.2f);
        Sea.Rock(-11.5f, 14, 1.1f);
        Sea.Rock(15, 30, 3);
        Raft();
        var camera = new SceneObject("Camera");
        camera.Add<Camera>(c => (c.IsMain, c.Daylight) = (true, Dawn.Light));
        camera.Transform.LocalPosition = new Vector3(0, 5.6f, -17);
        camera.Transform.LookAt(new Vector3(0, 5, 0));
        new SceneObject("Preparation").Add<Preparation>();
        new SceneObject("Switches").Add<RemoteParameters>();
        var title = TitlePage.Build(out var bar);
        title.Object.Add<AppLaunchController>(launch => (launch.loadingBar, launch.gameScene.scenePath) = (bar, SceneCatalog.Game));
    }

    private static void Raft()
    {
        var raft = new SceneObject("Raft").Transform;
        foreach (var (column, row) in new[] { (0, 0), (1, 0), (0, 1), (1, 1) })
        {
            Deck.Tile(row == 1 && column == 1 ? Tiles.Grass : Tiles.Planks, column, row, raft);
        }

        // The tiles stand round the raft's own middle.
        foreach (var tile in raft.Children) tile.LocalPosition -= new Vector3(Tiles.Pitch / 2, 0, Tiles.Pitch / 2);
        Deck.Put("Sail", m => Sails.Sail(m), -0.6f, 1.8f, raft: raft);
        Deck.Put("Palm", m => Palms.Palm(m, 3.4f), 2.6f, 2.4f, 30, raft: raft);
        Deck.Put("Barrel", m => Boxes.Barrel(m), -3, -0.6f, raft: raft);
        Deck.Put("Crate", m => Boxes.Crate(m, 0.9f), -2.9f, -2.2f, 15, raft: raft);
        Deck.Put("Lamp", Leisure.Lamp, 3.2f, -3.1f, raft: raft);
        Deck.Put("Life Ring", Leisure.LifeRing, 2.2f, -0.6f, raft: raft);
        Crew(AnimalCatalog.Sailor, AnimalStates.Victory, 0.2f, -2.4f, 185, 1, raft);
        Crew(AnimalCatalog.Helpers.Single(h => h.Name == "Pig"), AnimalStates.Sleep, 1.9f, 1, 150, 0.75f, raft);
        Crew(AnimalCatalog.Helpers.Single(h => h.Name == "Penguin"), AnimalStates.Idle, -1.7f, -1.4f, 200, 0.75f, raft);
        raft.Object.Add<Arriving>();
    }

    private static void Crew(AnimalLook look, string state, float x, float z, float turn, float size, Transform raft)
    {
        var member = AnimalModel.Of(look).Build(raft);
        member.Transform.LocalPosition = new Vector3(x, 0, z);
        member.Transform.LocalRotation = Angles.Yaw(turn);
        member.Transform.LocalScale = new Vector3(size);
        member.Get<Animator>()!.Play(state);
    }
}
