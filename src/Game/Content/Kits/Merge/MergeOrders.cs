/*
 * Shows the current order on a card and lets the player deliver it. Refresh derives the order from
 * the locked cells, hands it to the MergeQuest on the same object and updates the card. It runs
 * whenever the inventory changes, and from OnLateFrame until the first order is set. Deliver
 * removes the wanted items and unlocks cells, which in turn leads Refresh to the next order.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Kits.Merge;

/// <summary>
/// The quest of the merge scene: an order whose delivery unlocks cells. The current order is derived from the number of locked cells, so
/// only the grid needs to be saved.
/// </summary>
internal sealed class MergeOrders : Component
{
    private const int CellsPerOrder = 5;

    /// <summary>The orders, indexed by how many remain until all cells are unlocked. Index 0 repeats forever.</summary>
    private static readonly (string Kind, int Quantity)[] orders = [("5", 2), ("5", 1), ("4", 2), ("4", 1)];

    private MergeQuest quest = null!;
    private Image icon = null!;
    private Label wanted = null!;
    private Label reward = null!;
    private Button deliver = null!;

    /// <summary>
    /// A lazy query that runs again on each use, so it reflects the slots as they are at that
    /// moment. The order by grid index makes cells open in a fixed sequence.
    /// </summary>
    private static IEnumerable<UIItemSlot> LockedEmptySlots =>
        UIItemSlot.objects.Where(static slot => slot.isLocked && !slot.hasItem).OrderBy(static slot => slot.gridSlot?.index);

    public static UiElement Build()
    {
        var card = Row().Named("Order").WithLook(Style.Panel).Sized(916, 196).Padded((30, 16)).Spaced(Style.Gap);
        card.Object.Add<MergeOrders>(orders =>
        {
            orders.quest = card.Object.Add<MergeQuest>();
            card.WithChildren(
                Picture(null, 140).Out(out orders.icon),
                Column(Text("", Style.Heading).Out(out orders.wanted), Text("", Style.Small).Out(out orders.reward)).EqualWidth(),
                Widget.TextButton("Deliver", Style.Green, orders.Deliver).Out(out orders.deliver)
            );
            orders.deliver.Object.Add<PopIn>();
            orders.quest.onCompleted.AddPersistent(orders.deliver.Get<PopIn>()!.Restart);
        });
        return card;
    }

    /// <summary>
    /// The event is static and outlives the scene, so OnDestroyed has to remove this handler, or
    /// the event would go on calling a destroyed card.
    /// </summary>
    protected override void OnCreated() => UIItemSlot.onInventoryContentsChanged.Add(Refresh);

    protected override void OnDestroyed() => UIItemSlot.onInventoryContentsChanged.Remove(Refresh);

    // The grid loads in its OnStarted, which may run after this component has started.
    protected override void OnLateFrame()
    {
        if (quest.requiredItems.Count == 0 && UIItemSlot.objects.Count > 0)
            Refresh();
    }

    private void Refresh()
    {
        var closed = LockedEmptySlots.Count();
        // Divides by five rounding up, then caps at the last order. With 12 closed cells, (12 + 4)
        // / 5 = 3 asks for one of kind "4"; with 5 it is index 1, one of kind "5"; with none it is
        // index 0.
        var (id, quantity) = orders[Math.Min(orders.Length - 1, (closed + CellsPerOrder - 1) / CellsPerOrder)];
        // Spawned only to describe the kind to the quest and the card; it is not put into a slot.
        // The id must exist in the ItemDatabase.
        var kind = ItemDatabase.SpawnItem(id)!;
        quest.requiredItems = [new() { item = kind, quantity = quantity }];

        icon.Sprite = kind.icon;
        // The count is capped at the quantity, so three owned of two wanted reads 2/2.
        wanted.Text = $"{kind.name}  {Math.Min(quantity, UIItemSlot.objects.Count(slot => slot.item?.id == id))}/{quantity}";
        reward.Text = closed > 0 ? $"Opens {Math.Min(closed, CellsPerOrder)} cells" : "All cells are open!";
        deliver.Interactable = quest.isComplete;
    }

    private void Deliver()
    {
        var required = quest.requiredItems[0];
        foreach (var slot in UIItemSlot.objects.Where(slot => slot.item?.id == required.item.id).Take(required.quantity).ToList())
        {
            slot.item = null;
            ((MergeTile)slot).Sparkle();
            if (slot.isSelected)
                UIItemSlot.currentSelectedItem = null;
        }

        // ToList is needed because unlocking a slot changes the result of the query that is being
        // read.
        foreach (var slot in LockedEmptySlots.Take(CellsPerOrder).ToList())
        {
            slot.isLocked = false;
            ((MergeTile)slot).Sparkle();
        }

        SoundManager.PlayClip("win");
        // Sets the next order before the event goes out, so that no listener still finds the
        // delivered one.
        Refresh();
        UIItemSlot.onInventoryContentsChanged.Invoke();
    }
}
