/// <summary>Creates a tile for each cell of its object's grid, loads their contents, and saves them after each change and at quit.</summary>
public sealed class UIItemSlotGrid : Component
{
    public const string PreferenceKey = "MergeGrid";

    private const int InitiallyUnlocked = 8;

    private static readonly (int Slot, string Kind)[] initialItems = [(0, "1"), (1, "1"), (2, "1"), (3, "1"), (5, "chest1"), (10, "3")];

    public Template itemSlotTemplate = null!;
    public Transform slotsContainer = null!;

    private bool hasChanged;

    public UiElement layout { get; private set; } = null!;

    public void Load()
    {
        if (ReadStored() is not { Count: > 0 } records)
        {
            LoadInitialState();
            return;
        }

        // Slots with a valid record get their saved cells first; the others fill the remaining cells.
        var free = GridSlot.objects.OrderBy(static cell => cell.index).ToList();
        var unplaced = new List<UIItemSlot>();
        foreach (var (index, slot) in UIItemSlot.objects.Index())
        {
            var record = records.ElementAtOrDefault(index);
            if (record != null)
                slot.Load(record);
            if (free.RemoveAll(cell => cell.index == record?.gridSlot) == 0)
                unplaced.Add(slot);
        }

        foreach (var (slot, cell) in unplaced.Zip(free))
            slot.JumpTo(cell);
    }

    public void LoadInitialState()
    {
        foreach (var slot in UIItemSlot.objects.Take(InitiallyUnlocked))
            slot.isLocked = false;
        foreach (var (slot, kind) in initialItems)
            UIItemSlot.objects.ElementAtOrDefault(slot)?.item = ItemDatabase.SpawnItem(kind);
    }

    public void Save() =>
        Preferences.SetText(
            PreferenceKey,
            RecordJson.Write(new SaveData { itemSlots = [.. UIItemSlot.objects.Select(static slot => slot.Save())] })
        );

    protected override void OnCreated() => layout = Get<UiElement>()!;

    protected override void OnStarted()
    {
        layout.Canvas?.EnsureLayout();
        foreach (var (index, child) in Transform.Children.ToArray().Index())
        {
            var cell = child.Get<GridSlot>()!;
            cell.index = index;
            itemSlotTemplate.Build<UIItemSlot>(slotsContainer).JumpTo(cell);
        }

        Load();
        UIItemSlot.onDraggingItemChanged.Add(MarkChanged);
        UIItemSlot.onInventoryContentsChanged.Add(MarkChanged);
    }

    // The scene may be left long before the app quits, and its tiles can't be saved while they are being destroyed.
    protected override void OnLateFrame()
    {
        if (!hasChanged)
            return;
        hasChanged = false;
        Save();
    }

    protected override void OnDestroyed()
    {
        UIItemSlot.onDraggingItemChanged.Remove(MarkChanged);
        UIItemSlot.onInventoryContentsChanged.Remove(MarkChanged);
    }

    protected override void OnAppQuit()
    {
        // There are no slots before OnStarted, so saving would erase the stored grid.
        if (HasStarted)
            Save();
    }

    private void MarkChanged(UIItemSlot? dragged) => MarkChanged();

    private void MarkChanged() => hasChanged = true;

    private static List<BaseItemSlot.SaveData>? ReadStored()
    {
        var text = Preferences.GetText(PreferenceKey, "");
        try
        {
            return text == "" ? null : RecordJson.Read<SaveData>(text).itemSlots;
        }
        catch (FormatException error)
        {
            EngineLog.Warning($"The stored merge grid can't be read and starts anew: {error.Message}");
            return null;
        }
    }

    public sealed class SaveData
    {
        public List<BaseItemSlot.SaveData> itemSlots = [];
    }
}
