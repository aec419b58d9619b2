using Driftrow.Content.Models;
using Driftrow.Content.Motions;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.World;

/// <summary>
/// What all huts have. The house stands at the far side of its tile, and the player is served on the strip before it, so a
/// hut needs no free tile in front.
/// </summary>
internal static class HutFrame
{
    /// <summary>How large the house is, so that it leaves the strip free.</summary>
    private const float Size = 0.8f;

    private const float SignHeight = 3.5f;
    private const float OfferAside = -1.65f;

    /// <summary>Above the head of whoever stands at the door.</summary>
    private const float WaitingHeight = 2.9f;

    private static readonly Vector3 housePlace = new(0, 0, 0.62f);
    private static readonly BoxLook call = Style.Pill with { BorderWidth = 8 };

    /// <summary>Where the player is served: in the middle of the strip, whose ends are left free for paying tiles.</summary>
    public static Vector3 Door { get; } = new(0, 0, -1.35f);

    /// <summary>The house with its parts, solid as far as its walls reach.</summary>
    /// <param name="hut">The building's own object.</param>
    /// <param name="aside">How far it stands from the middle.</param>
    /// <param name="walls">Where nobody can walk.</param>
    /// <param name="parts">The meshes it is made of, each painted by itself.</param>
    public static Animator House(Transform hut, float aside, Box walls, params ReadOnlySpan<Action<MeshBuilder>> parts)
    {
        // Whoever paid from behind could not get to the door.
        hut.Object.GetInParents<BaseWorldSegment>()?.triggers.top.SetActive(false);
        var house = new SceneObject("House", hut)
        {
            Transform = { LocalPosition = housePlace with { X = aside }, LocalScale = new Vector3(Size) },
        };
        var model = new SceneObject("Model", house.Transform);
        foreach (var part in parts)
            Shape.Show(part.Method.Name, MeshCache.Get(part.Method, () => Shape.Of(part)), model.Transform);
        // Clicks look for this; the name of the layer lets neighbours find ground below it.
        var solid = new SceneObject("Walls", house.Transform) { Layer = Layers.Of("World"), Tag = "Clickable" };
        solid.Add<BoxCollider>(c => c.Fit(walls));
        return house.Add<Animator>(a => a.Controller = HutStates.House);
    }

    /// <summary>The place before the door, where the player is served and the menu opens.</summary>
    /// <param name="hut">The building's own object.</param>
    /// <param name="icon">Lies on the ground, and fills up above the player who waits.</param>
    public static void Zone(Transform hut, string icon) => Zone<TriggerBuildingMenu>(hut, icon);

    /// <inheritdoc cref="Zone(Transform, string)"/>
    public static T Zone<T>(Transform hut, string icon)
        where T : PlayerZone, new() =>
        Ring<T>(
            hut,
            Door,
            icon,
            static zone =>
                zone.Add<BoxCollider>(static c =>
                {
                    c.IsTrigger = true;
                    c.Center = new Vector3(0, 1, -0.1f);
                    c.Size = new Vector3(2 * PaySpot.FreeRadius, 2, 1.2f);
                })
        );

    /// <summary>A zone with a ring on the ground.</summary>
    /// <param name="parent">What it belongs to.</param>
    /// <param name="position">Relative to the parent.</param>
    /// <param name="icon">Lies in the ring, and fills up above the player who waits.</param>
    /// <param name="addTrigger">Gives the zone its collider.</param>
    public static T Ring<T>(Transform parent, Vector3 position, string icon, Action<SceneObject> addTrigger)
        where T : PlayerZone, new()
    {
        var zone = new SceneObject("Zone", parent) { Layer = Layers.Of("Zone"), Transform = { LocalPosition = position } };
        addTrigger(zone);
        GroundMark.Put(zone.Transform, icon);
        zone.Add<Animator>(a => a.Controller = HutStates.Zone);
        return zone.Add<T>(t =>
        {
            if (t is DelayedZone waiting)
                waiting.triggerIndicator = Waiting(zone.Transform, icon);
        });
    }

    /// <summary>A sign above the roof that hops while it is shown.</summary>
    public static SceneObject Call(Transform hut, string name, float aside, UiElement content)
    {
        var place = new SceneObject(name, hut) { Transform = { LocalPosition = new Vector3(aside, SignHeight, housePlace.Z) } };
        Widget.Sign(place.Transform, Vector3.Zero, content).Object.Add<FadeOverPlayer>();
        place.Add<Animator>(a => a.Controller = HutStates.Call);
        place.SetActive(false);
        return place;
    }

    /// <summary>Something here can be bought.</summary>
    public static SceneObject Offer(Transform hut) =>
        Call(hut, "Offer", OfferAside, Stack(Picture(Icons.Of("hammer"), 58)).Sized(86, 86).WithLook(call));

    /// <summary>An icon that fills up above the player who waits in a zone.</summary>
    public static Image Waiting(Transform zone, string icon)
    {
        var picture = Picture(Icons.Of(icon), 110)
            .With(static p =>
            {
                p.FillFrom = FillFrom.Bottom;
                p.FillAmount = 0;
            });
        Widget.Sign(zone, new Vector3(0, WaitingHeight, 0), picture);
        return picture;
    }
}
