using Driftrow.Content.MiniGames.SharkFight;
using static Driftrow.Content.MiniGames.Cooking.CookwareModels;
using static Driftrow.Content.MiniGames.Props;

namespace Driftrow.Content.MiniGames.Cooking;

/// <summary>
/// Builds the cooking game's scene on a tile: the board at the left, the stove at the back right, the plate in front of it.
/// </summary>
internal static class Kitchen
{
    private const float CounterTop = KitchenModels.CounterHeight;

    /// <summary>
    /// The distance from the wrist to the pan's centre: long enough that a flick of the joystick raises the pan fast enough for a toss.
    /// </summary>
    private const float WristToPanDistance = 1;

    /// <summary>The height of the invisible walls that keep the food in the pan, pot or plate.</summary>
    private const float WallHeight = 1.3f;

    private static readonly Vector3 board = new(-0.85f, CounterTop + (BoardSize.Y / 2), -0.1f);
    private static readonly Vector3 stove = new(0.85f, CounterTop, 0.72f);
    private static readonly Vector3 plate = new(0.85f, CounterTop + 0.04f, -0.82f);

    /// <summary>The position of the held pan: high enough that it clears the stove when tilted.</summary>
    private static readonly Vector3 heldPanPosition = stove + new Vector3(0, 0.66f, 0);

    /// <summary>The hand is rotated by 180 degrees, so held objects extend along its -z axis.</summary>
    private static readonly Vector3 handAngles = new(0, 180, 0);

    private static readonly Vector3 boardTilt = new(0, 0, -62);

    /// <summary>Builds the game's object tree, initially inactive.</summary>
    public static CookingBuilding Build(Transform floor)
    {
        var root = Model("Kitchen", KitchenModels.Worktop, floor);
        root.SetActive(false);
        var station = root.Add<CookingBuilding>();
        station.swipeManager = root.Add<DeltaSwipeManager>();
        Model("Stove", KitchenModels.Stove, root.Transform, stove);
        Model("Platter", KitchenModels.Platter, root.Transform, plate with { Y = CounterTop });
        AddHand(station);
        AddBoard(station);
        AddCookware(station);
        AddCameras(station);
        KitchenEffects.Add(station, stove);
        root.Add<HideHelpersNearby>();
        root.Add<DishServing>(serving => serving.Dish = Anchor("Dish", root.Transform, plate));
        return station;
    }

    private static void AddHand(CookingBuilding station)
    {
        var root = station.Transform;
        station.Hand = Anchor("Hand", root, angles: handAngles);
        station.Hand.Object.Add<RigidBody>(static body => body.IsKinematic = true);
        var arm = Model("Arm", SharkFightModels.Arm, station.Hand, new Vector3(0, 0.2f, 0), new Vector3(4, 168, 0));
        arm.Add<OutfitTint>();
        Model("Sleeve", Sleeve, arm.Transform);
        station.Knife = Model("Knife", Knife, station.Hand);
        station.choppingHandPos = Anchor("Chopping Hand", root, board + new Vector3(0.38f, 0.3f, -0.5f), handAngles);
        station.knifeReadyPos = Anchor("Knife Ready", root, angles: handAngles);
        station.cookingHandPos = Anchor("Cooking Hand", root, heldPanPosition - new Vector3(0, 0.11f, WristToPanDistance), handAngles);
        station.handReturnPos = Anchor("Hand Return", root, new Vector3(0, -1.5f, -7), handAngles);
    }

    private static void AddBoard(CookingBuilding station)
    {
        var root = station.Transform;
        station.choppingBoard = Model("Chopping Board", Board, root, board);
        station.choppingBoard.Add<RigidBody>(static body => body.IsKinematic = true);
        AddBox(station.choppingBoard, new Vector3(0, -0.04f, 0), BoardSize + new Vector3(0, 0.08f, 0));
        foreach (var side in new[] { -1, 1 })
            AddBox(station.choppingBoard, new Vector3(0, 0.3f, side * 0.46f), new Vector3(BoardSize.X, 0.6f, 0.2f));
        station.foodChopPos = Anchor("Food", root, board + new Vector3(-0.2f, BoardSize.Y / 2, 0));
        station.choppingBoardSpawnPos = Anchor("Board Rest", root, board);
        station.choppingBoardSlidePanPos = Anchor("Board Above Stove", root, stove + new Vector3(-0.75f, 1.55f, 0), boardTilt);
        station.choppingBoardSlidePlatePos = Anchor("Board Above Plate", root, plate + new Vector3(-0.75f, 1.15f, -0.1f), boardTilt);
    }

    private static void AddCookware(CookingBuilding station)
    {
        var root = station.Transform;
        var grate = stove + (Vector3.UnitY * KitchenModels.GrateHeight);
        station.panHandPos = Anchor("Held Pan", root, heldPanPosition);
        station.panReturnPos = Anchor("Pan Rest", root, grate + (Vector3.UnitY * 0.04f), new Vector3(0, 62, 0));
        station.Pan = AddContainerColliders(
            Model("Pan", Pan, root, station.panReturnPos.LocalPosition),
            PanRadius - 0.06f,
            0,
            flare: 22,
            WallHeight
        );
        station.panFoodPos = Anchor("Food", station.Pan.Transform, Vector3.UnitY * 0.12f);
        station.Pot = AddContainerColliders(
            Model("Pot", Pot, root, grate),
            PotRadius - 0.04f,
            WaterHeight - 0.05f,
            flare: 6,
            leftWallHeight: 0.3f
        );
        station.Plate = AddContainerColliders(
            Model("Plate", Plate, root, plate),
            PlateRadius - 0.06f,
            0.04f,
            flare: 0,
            leftWallHeight: 0.4f
        );
        station.Pot.SetActive(false);
    }

    /// <summary>Adds the camera anchors, each positioned so that its step's fixed camera offsets frame the subject.</summary>
    private static void AddCameras(CookingBuilding station)
    {
        const float WideDistance = 6.5f;
        // Aim at the worktop itself. A point just in front of the final view would be behind the camera while it moves there.
        station.offset = Vector3.Normalize(new Vector3(0, 1, -1)) * WideDistance;
        station.lookOffset = Vector3.Zero;

        Transform View(string name, Vector3 subject, float distance, Vector3 offset, Vector3 lookOffset) =>
            Anchor(name, station.Transform, subject + (Vector3.Normalize(offset - lookOffset) * distance) - offset);

        station.chopCamera = View(
            "Chop Camera",
            board + new Vector3(0, 0.1f, 0.05f),
            3.1f,
            new Vector3(0, 1.1f, -0.2f),
            new Vector3(0, 0.7f, 0.06f)
        );
        station.cookCamera = View("Cook Camera", heldPanPosition + new Vector3(0, 0.1f, 0), 3.6f, station.offset, station.lookOffset);
        station.slideCamera = View(
            "Slide Camera",
            new Vector3(0, CounterTop + 0.5f, 0.1f),
            WideDistance,
            station.offset,
            station.lookOffset
        );
        station.plateCamera = View("Plate Camera", plate, 3.2f, new Vector3(0, 0.55f, -1), new Vector3(0, -1, 1));
    }

    /// <summary>
    /// Gives a round model a floor collider and a ring of invisible walls that lean outwards by <paramref name="flare"/> degrees. The left
    /// walls must be low if the board tips food in from that side.
    /// </summary>
    private static SceneObject AddContainerColliders(SceneObject model, float radius, float floorHeight, float flare, float leftWallHeight)
    {
        const int Walls = 10;
        model.Add<RigidBody>(static body =>
        {
            body.IsKinematic = true;
            body.Friction = 0.2f;
        });
        AddBox(model, new Vector3(0, floorHeight - 0.15f, 0), new Vector3(2 * radius, 0.3f, 2 * radius));
        for (var index = 0; index < Walls; index++)
        {
            var bearing = index * 360f / Walls;
            var foot = Vector3.Transform(new Vector3(0, floorHeight, radius), Angles.Yaw(bearing));
            var wall = Anchor("Wall", model.Transform, foot, new Vector3(flare, bearing, 0)).Object;
            var height = bearing > 180 ? leftWallHeight : WallHeight;
            AddBox(wall, new Vector3(0, (height / 2) - 0.1f, 0.1f), new Vector3(0.8f, height, 0.2f));
        }

        return model;
    }

    private static void AddBox(SceneObject owner, Vector3 center, Vector3 size) =>
        owner.Add<HullCollider>(hull => hull.Points = HullCollider.Box(center, size));
}
