using Driftrow.Content.Models;
using Driftrow.Content.Motions;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.World;

/// <summary>
/// Builds the parts that all huts share. The house is at the far side of its tile and its zone is on the strip in front of it, so a hut
/// needs no free tile in front.
/// </summary>
internal static class HutFrame
{
    /// <summary>The house's scale, small enough to leave the front strip free.</summary>
    private const float HouseScale = 0.8f;

    private const float SignHeight = 3.5f;
    private const float AffordableSignX = -1.65f;

    /// <summary>The height of the wait indicator, above the head of a player at the door.</summary>
    private const float WaitIndicatorHeight = 2.9f;

    private static readonly Vector3 housePosition = new(0, 0, 0.62f);
    private static readonly BoxLook signLook = Style.Pill with { BorderWidth = 8 };

    /// <summary>The centre of the hut's zone: the middle of the front strip, whose ends stay free for pay marks.</summary>
    public static Vector3 DoorPosition { get; } = new(0, 0, -1.35f);

    /// <summary>Builds the house from its meshes and adds the collider of its walls.</summary>
    /// <param name="hut">The building's own object.</param>
    /// <param name="offsetX">The house's x offset from the tile's centre.</param>
    /// <param name="walls">The bounds of the collider.</param>
    /// <param name="parts">The mesh recipes. Each gets its own renderer, so that it can be tinted separately.</param>
    public static Animator BuildHouse(Transform hut, float offsetX, Box walls, params ReadOnlySpan<Action<MeshBuilder>> parts)
    {
        // Disable the trigger behind the house: a player who bought the tile from there could not reach the door.
        hut.Object.GetInParents<BaseWorldSegment>()?.triggers.top.SetActive(false);
        var house = new SceneObject("House", hut)
        {
            Transform = { LocalPosition = housePosition with { X = offsetX }, LocalScale = new Vector3(HouseScale) },
        };
        var model = new SceneObject("Model", house.Transform);
        foreach (var part in parts)
            Shape.CreateObject(part.Method.Name, MeshCache.Get(part.Method, () => Shape.Of(part)), model.Transform);
        // Click detection needs the tag. The "World" layer lets the ground raycasts of neighbouring tiles hit this collider.
        var solid = new SceneObject("Walls", house.Transform) { Layer = Layers.Of("World"), Tag = "Clickable" };
        solid.Add<BoxCollider>(c => c.Fit(walls));
        return house.Add<Animator>(a => a.Controller = HutStates.House);
    }

    /// <summary>Builds the zone in front of the door that opens the hut's menu.</summary>
    /// <param name="hut">The building's own object.</param>
    /// <param name="icon">The icon of the ground mark and of the wait indicator.</param>
    public static void BuildDoorZone(Transform hut, string icon) => BuildDoorZone<TriggerBuildingMenu>(hut, icon);

    /// <inheritdoc cref="BuildDoorZone(Transform, string)"/>
    public static T BuildDoorZone<T>(Transform hut, string icon)
        where T : PlayerZone, new() =>
        BuildRingZone<T>(
            hut,
            DoorPosition,
            icon,
            static zone =>
                zone.Add<BoxCollider>(static c =>
                {
                    c.IsTrigger = true;
                    c.Center = new Vector3(0, 1, -0.1f);
                    c.Size = new Vector3(2 * PaySpot.MaxCenterZoneRadius, 2, 1.2f);
                })
        );

    /// <summary>Builds a zone with a ring on the ground.</summary>
    /// <param name="parent">The zone's parent.</param>
    /// <param name="position">Relative to the parent.</param>
    /// <param name="icon">The icon of the ground mark and of the wait indicator.</param>
    /// <param name="addTrigger">Gives the zone its collider.</param>
    public static T BuildRingZone<T>(Transform parent, Vector3 position, string icon, Action<SceneObject> addTrigger)
        where T : PlayerZone, new()
    {
        var zone = new SceneObject("Zone", parent) { Layer = Layers.Of("Zone"), Transform = { LocalPosition = position } };
        addTrigger(zone);
        GroundMark.Build(zone.Transform, icon);
        zone.Add<Animator>(a => a.Controller = HutStates.Zone);
        return zone.Add<T>(t =>
        {
            if (t is DelayedZone waiting)
                waiting.triggerIndicator = BuildWaitIndicator(zone.Transform, icon);
        });
    }

    /// <summary>Builds a bouncing sign above the roof, initially hidden.</summary>
    public static SceneObject BuildRoofSign(Transform hut, string name, float offsetX, UiElement content)
    {
        var holder = new SceneObject(name, hut) { Transform = { LocalPosition = new Vector3(offsetX, SignHeight, housePosition.Z) } };
        Widget.Sign(holder.Transform, Vector3.Zero, content).Object.Add<FadeOverPlayer>();
        holder.Add<Animator>(a => a.Controller = HutStates.BouncingSign);
        holder.SetActive(false);
        return holder;
    }

    /// <summary>Builds the sign that indicates an affordable upgrade.</summary>
    public static SceneObject BuildAffordableSign(Transform hut) =>
        BuildRoofSign(hut, "Offer", AffordableSignX, Stack(Picture(Icons.Of("hammer"), 58)).Sized(86, 86).WithLook(signLook));

    /// <summary>Builds the icon above a zone that fills up while the player waits in it.</summary>
    public static Image BuildWaitIndicator(Transform zone, string icon)
    {
        var picture = Picture(Icons.Of(icon), 110)
            .With(static p =>
            {
                p.FillFrom = FillFrom.Bottom;
                p.FillAmount = 0;
            });
        Widget.Sign(zone, new Vector3(0, WaitIndicatorHeight, 0), picture);
        return picture;
    }
}
