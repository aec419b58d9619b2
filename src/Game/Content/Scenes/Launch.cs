/*
 * Lays out the launch scene in code, with SceneCatalog registering Build under Path. The raft's
 * tiles, props and crew are children of one Raft object, so the SailIn component moves them all
 * through a single transform. Preloader works through its queue meanwhile, and the title page
 * hands its loading bar to the AppLaunchController, which also receives the game scene's path.
 */
using Code.ZPSDKControllers;
using Driftrow.Content.Interface;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Nature;
using Driftrow.Content.Models.Props;
using Driftrow.Content.Models.Raft;
using static CharacterManager.Characters;

namespace Driftrow.Content.Scenes;

/// <summary>Builds the launch scene, in which a raft sails in at dawn while the game loads.</summary>
public static class Launch
{
    public const string Path = "Launch";

    public static void Build()
    {
        // The sound manager outlives a scene change, so this returns at once if one exists and
        // building the scene again adds no second one.
        Managers.EnsureSoundManager();
        Dawn.Build();
        Sea.Water();
        Sea.Rock(x: -9, z: 16, radius: 2.2f);
        Sea.Rock(x: -11.5f, z: 14, radius: 1.1f);
        Sea.Rock(x: 15, z: 30, radius: 3);
        BuildRaft();
        var camera = new SceneObject("Camera");
        camera.Add<Camera>(c =>
        {
            c.IsMain = true;
            // OpeningCameraMove fills its overlay with this same light's background, which ties
            // the two scenes' colours together.
            c.Daylight = Dawn.Light;
        });
        camera.Transform.LocalPosition = new Vector3(0, 5.6f, -17);
        camera.Transform.LookAt(new Vector3(0, 5, 0));
        new SceneObject("Preparation").Add<Preloader>();
        new SceneObject("Switches").Add<RemoteParameters>();
        var title = TitlePage.Build(out var bar);
        title.Object.Add<AppLaunchController>(launch =>
        {
            launch.loadingBar = bar;
            launch.gameScene.scenePath = SceneCatalog.Game;
        });
    }

    private static void BuildRaft()
    {
        var raft = new SceneObject("Raft").Transform;
        // Subtracting 0.5 centres the two-by-two grid on the raft's origin: column 0 lies at minus
        // half a pitch and column 1 at plus half.
        foreach (var (column, row) in new[] { (0, 0), (1, 0), (0, 1), (1, 1) })
        {
            var tile = AddProp(
                $"Tile {column} {row}",
                row == 1 && column == 1 ? Tiles.Grass : Tiles.Planks,
                (column - 0.5f) * Tiles.Pitch,
                (row - 0.5f) * Tiles.Pitch,
                0,
                raft
            );
            tile.Add<Floater>(f => f.Size = new Vector2(Tiles.Pitch + 0.04f));
        }

        AddProp("Sail", m => Sails.Sail(m), x: -0.6f, z: 1.8f, yaw: 0, raft);
        AddProp("Palm", m => Palms.Palm(m, 3.4f), x: 2.6f, z: 2.4f, yaw: 30, raft);
        AddProp("Barrel", m => Boxes.Barrel(m), x: -3, z: -0.6f, yaw: 0, raft);
        AddProp("Crate", m => Boxes.Crate(m, 0.9f), x: -2.9f, z: -2.2f, yaw: 15, raft);
        AddProp("Lamp", Leisure.Lamp, x: 3.2f, z: -3.1f, yaw: 0, raft);
        AddProp("Life Ring", Leisure.LifeRing, x: 2.2f, z: -0.6f, yaw: 0, raft);
        // Models face +z, away from this camera, so yaws around 180 turn the crew towards the
        // viewer.
        AddCrewMember(AnimalCatalog.Sailor, AnimalStates.Victory, x: 0.2f, z: -2.4f, yaw: 185, size: 1, raft);
        AddCrewMember(AnimalCatalog.Helpers[PIG], AnimalStates.Sleep, x: 1.9f, z: 1, yaw: 150, size: 0.75f, raft);
        AddCrewMember(AnimalCatalog.Helpers[PENGUIN], AnimalStates.Idle, x: -1.7f, z: -1.4f, yaw: 200, size: 0.75f, raft);
        raft.Object.Add<SailIn>();
    }

    private static SceneObject AddProp(string name, Action<MeshBuilder> recipe, float x, float z, float yaw, Transform raft)
    {
        // Deriving the seed from the position keeps each prop's shape the same at every launch.
        // The crate at (-2.9, -2.2) gives -53.1, cut to -53, and so seed 47.
        var item = Shape.CreateObject(name, Shape.Of(recipe, seed: (int)((x * 13) + (z * 7)) + 100), raft);
        item.Transform.LocalPosition = new Vector3(x, 0, z);
        item.Transform.LocalRotation = Angles.Yaw(yaw);
        return item;
    }

    private static void AddCrewMember(AnimalLook look, string state, float x, float z, float yaw, float size, Transform raft)
    {
        var member = AnimalModel.Of(look).Build(raft);
        member.Transform.LocalPosition = new Vector3(x, 0, z);
        member.Transform.LocalRotation = Angles.Yaw(yaw);
        member.Transform.LocalScale = new Vector3(size);
        member.Get<Animator>()!.Play(state);
    }
}
