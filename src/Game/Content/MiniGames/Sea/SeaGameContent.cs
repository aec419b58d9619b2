using static Driftrow.Content.MiniGames.Props;

namespace Driftrow.Content.MiniGames;

/// <summary>
/// Builds the parts that diving and fishing share. A game's root is rotated so that its +x points from the float to the underwater camera,
/// and its +z to the right of that camera's view.
/// </summary>
internal abstract class SeaGameContent : MinigameContent
{
    /// <summary>The fraction of the window's width that steers across a third of the lane; half the window covers the whole lane.</summary>
    private const float SwipeThreshold = 1 / 6f;

    /// <summary>The local angles at which an object in a game's tree faces the open water.</summary>
    protected static readonly Vector3 FacingSea = new(0, 90, 0);

    /// <summary>Puts every object of a tree on a layer.</summary>
    internal static SceneObject SetLayer(SceneObject tree, string layer)
    {
        var number = Layers.Of(layer);
        foreach (var part in tree.GetAllInChildren<Transform>(includeInactive: true))
            part.Object.Layer = number;
        return tree;
    }

    /// <summary>Builds a game's object tree with its controller, camera, reef and background fish.</summary>
    /// <param name="screen">The game's screen.</param>
    /// <param name="cameraPosition">The initial local position of the underwater camera.</param>
    /// <param name="cameraPitch">The camera's downward pitch in degrees.</param>
    protected static T BuildTree<T>(UISeaGame screen, Vector3 cameraPosition, float cameraPitch)
        where T : SeaGame, new()
    {
        var root = new SceneObject(typeof(T).Name) { Transform = { LocalPosition = Floats.South, LocalAngles = new Vector3(0, 90, 0) } };
        return root.Add<T>(game =>
        {
            game.swipeManager = root.Add<DeltaSwipeManager>(static swipe => swipe.swipeThreshhold = SwipeThreshold);
            game.helpTip = screen.Get<Canvas>()!.Find<UiElement>(SeaGameScreen.HelpName)!.Object;
            game.diveCameraPos = Anchor("Camera Start", root.Transform, cameraPosition, new Vector3(cameraPitch, -90, 0));
            game.camera = UnderWaterCamera(root.Transform);
            game.fishParent = Anchor("Fish", root.Transform);
            game.bubbleBlastParticles = Bubbles.AddBurst(Anchor("Blast", root.Transform, new Vector3(5, -7, 0)).Object);
            game.bubblePickupParticles = Bubbles.Pickup;
            game.backgroundFish = FishCatalog.Background();
            game.backgroundObjects = [Reef.Scenery];
            Anchor("Reef", root.Transform, Vector3.Zero, new Vector3(0, -90, 0)).Object.Add<Reef>();
        });
    }

    /// <summary>Adds a prop with a collider to the game's tile.</summary>
    protected static void AddSolidProp(Action<MeshBuilder> recipe, Transform floor, Vector3 position) =>
        Model(recipe, floor, position)
            .Add<CircleCollider>(static c =>
            {
                c.Radius = 0.45f;
                c.Height = 4;
            });

    private static Camera UnderWaterCamera(Transform root)
    {
        var cameraObject = new SceneObject("Under-water Camera", root);
        cameraObject.Add<DepthLighting>();
        return cameraObject.Add<Camera>(static c =>
        {
            c.IsMain = true;
            c.Enabled = false;
            c.UsesShadowMaps = false;
            c.FieldOfView = 64;
            // Reaches the reef's backdrop also at the lower edge of the diving game's view.
            c.Far = 80;
            c.Daylight = Daylight.UnderWater;
            c.LayerMask = Layers.Mask("UnderWater", "SeaGame", "Fish", "Net");
        });
    }
}
