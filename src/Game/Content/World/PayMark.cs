/*
 * Shows a pad at the spot where a tile is paid for and keeps it in step with the tile and the deck
 * beneath it. Build places the mark under the tile's inactive model with its pad hidden, and
 * OnFrame then reads both tiles' state every frame to set the pad's visibility, its size and the
 * side trigger.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Raft;

namespace Driftrow.Content.World;

/// <summary>The mark on the deck where the player stands to pay for a tile. It shows while the tile is for sale.</summary>
public sealed class PayMark : Component
{
    private const float PressedScale = 1.2f;

    private BaseWorldSegment tile = null!;
    private BaseWorldSegment deck = null!;
    private Collider trigger = null!;
    private SceneObject model = null!;
    private bool isPressed;

    /// <summary>The marks that are shown for a tile.</summary>
    public static IEnumerable<PayMark> Of(BaseWorldSegment tile) =>
        tile.inactiveModel.GetAllInChildren<PayMark>().Where(static mark => mark.model.IsActive);

    /// <summary>
    /// Reads the spot's position once, so the mark stays put when PaySpotLayout later widens the
    /// trigger to one side.
    /// </summary>
    internal static void Build(BaseWorldSegment tile, BaseWorldSegment deck, PaySpot spot)
    {
        var mark = new SceneObject("Pay Mark", tile.inactiveModel.Transform)
        {
            Transform = { Position = spot.Position, Rotation = spot.Trigger.Rotation },
        };
        var model = Shape.CreateObject("Model", MeshCache.Get(nameof(PayMark), static () => Shape.Of(TileMarks.PayPad)), mark.Transform);
        var renderer = model.Get<MeshRenderer>()!;
        renderer.Material = new Material { IsUnlit = true };
        renderer.CastsShadow = false;
        model.SetActive(false);
        mark.Add<PayMark>(m =>
        {
            m.tile = tile;
            m.deck = deck;
            m.trigger = spot.Trigger.Get<Collider>()!;
            m.model = model;
        });
    }

    protected override void OnFrame()
    {
        // A deck that is neither ACTIVE nor BROKEN hides the pad but leaves the trigger enabled.
        model.SetActive(tile.uiUnlockMoney.ActiveSelf && deck.state == BaseWorldSegment.State.ACTIVE);
        trigger.Enabled = deck.state != BaseWorldSegment.State.BROKEN;
        if (isPressed == tile.isPlayerTouchingSideTrigger)
            return;
        // The states differ here, so flipping matches the touch flag, and the scale is written
        // only on a change.
        isPressed = !isPressed;
        model.Transform.LocalScale = isPressed ? new Vector3(PressedScale, 1, PressedScale) : Vector3.One;
    }
}
