using static Driftrow.Content.MiniGames.Props;

namespace Driftrow.Content.MiniGames;

/// <summary>
/// Builds what diving and fishing share. A game's tree is turned so that its +x points from the float to the under-water
/// camera and its +z to the right of that camera's picture.
/// </summary>
internal abstract class SeaGameContent : MinigameContent
{
    /// <summary>A swipe of this share of the window steers across a third of the lane, so the whole lane takes half the window.</summary>
    private const float SwipeThreshold = 1 / 6f;

    /// <summary>The yaw of whoever, inside a game's tree, faces the open water.</summary>
    protected static readonly Vector3 Seaward = new(0, 90, 0);

    /// <summary>Puts every object of a tree on a layer.</summary>
    internal static SceneObject OnLayer(SceneObject tree, string layer)
    {
        var number = Layers.Of(layer);
        foreach (var part in tree.GetAllInChildren<Transform>(includeInactive: true))
            part.Object.Layer = number;
        return tree;
    }

    /// <summary>The tree of a game with its controller, camera, reef and background fish.</summary>
    /// <param name="screen">The game's screen.</param>
    /// <param name="cameraPlace">Where the under-water camera goes first.</param>
    /// <param name="cameraPitch">How far it looks down, in degrees.</param>
    protected static T BuildTree<T>(UISeaGame screen, Vector3 cameraPlace, float cameraPitch)
        where T : SeaGame, new()
    {
        var root = new SceneObject(typeof(T).Name) { Transform = { LocalPosition = Floats.South, LocalAngles = new Vector3(0, 90, 0) } };
        return root.Add<T>(game =>
        {
            game.swipeManager = root.Add<DeltaSwipeManager>(static swipe => swipe.swipeThreshhold = SwipeThreshold);
            game.helpTip = screen.Get<Canvas>()!.Find<UiElement>(SeaGameScreen.HelpName)!.Object;
            game.diveCameraPos = Anchor("Camera Start", root.Transform, cameraPlace, new Vector3(cameraPitch, -90, 0));
            game.camera = UnderWaterCamera(root.Transform);
            game.fishParent = Anchor("Fish", root.Transform);
            game.bubbleBlastParticles = Bubbles.Blast(Anchor("Blast", root.Transform, new Vector3(5, -7, 0)).Object);
            game.bubblePickupParticles = Bubbles.Pickup;
            game.backgroundFish = FishCatalog.Background();
            game.backgroundObjects = [Reef.Scenery];
            Anchor("Reef", root.Transform, Vector3.Zero, new Vector3(0, -90, 0)).Object.Add<Reef>();
        });
    }

    /// <summary>A model in a far corner of the game's tile, which nobody can walk through.</summary>
    protected static void PutSolid(Action<MeshBuilder> recipe, Transform floor, Vector3 place) =>
        Model(recipe, floor, place)
            .Add<CircleCollider>(static c =>
            {
                c.Radius = 0.45f;
                c.Height = 4;
            });

    private static Camera UnderWaterCamera(Transform root)
    {
        var eye = new SceneObject("Under-water Camera", root);
        eye.Add<DepthLighting>();
        return eye.Add<Camera>(static c =>
        {
            c.IsMain = true;
            c.Enabled = false;
            c.UsesShadowMaps = false;
            c.FieldOfView = 64;
            c.Far = 72;
            c.Daylight = Daylight.UnderWater;
            c.LayerMask = Layers.Mask("UnderWater", "SeaGame", "Fish", "Net");
        });
    }
}
