using System.Globalization;
using System.Runtime.CompilerServices;

/// <summary>The resources that a character carries or a hut stores.</summary>
public sealed class Inventory
{
    /// <summary>A larger stored amount is invalid. The sum over all resources still fits into an integer.</summary>
    private const int MaxStoredAmount = 10_000_000;

    /// <summary>Animates consumed items flying to a position. Set by the most recently bound display.</summary>
    public AnimateItems AnimateItemsToPos = static (_, _, _, _) => { };

    /// <summary>At most one entry per resource, in the order they were added.</summary>
    public readonly List<Item> contents = [];

    public readonly List<Limit> limits = [];

    /// <summary>The total capacity; 0 or less for no limit.</summary>
    public int maximumInventorySize;

    public Inventory(string id, int maximumInventorySize = -1)
    {
        this.id = id;
        this.maximumInventorySize = maximumInventorySize;
        Load();
    }

    public delegate void AnimateItems(List<Consumption> items, Vector3 position, bool playHaptics, Action? callback);

    public string id { get; }

    /// <summary>Raised when an amount is added in full; not raised if it was clamped.</summary>
    public EventList<Item> onItemAdded { get; } = new();

    public EventList onContentsChanged { get; } = new();

    public int totalItems
    {
        get
        {
            var sum = 0;
            foreach (var item in contents)
                sum += item.amount;
            return sum;
        }
    }

    public int emptySpaces => maximumInventorySize <= 0 ? 999999 : Math.Max(0, maximumInventorySize - totalItems);

    public bool isFull => maximumInventorySize > 0 && totalItems >= maximumInventorySize;

    private string StorageKey => field ??= "inventory." + id;

    public int GetResource(ResourceManager.Type resource) => Find(resource)?.amount ?? 0;

    /// <summary>Adds items, as many as fit.</summary>
    /// <returns>
    /// Whether some did not fit, and by how much: below 0 when the resource's own limit cut them, above 0 when the
    /// inventory is full.
    /// </returns>
    public (bool clamped, float excess) AddResource(ResourceManager.Type resource, int amount)
    {
        var item = Find(resource);
        if (item == null)
            contents.Add(item = new Item { resource = resource });
        item.amount += amount;
        var excess = ClampToLimits(item, amount);
        if (excess == 0)
            onItemAdded.Invoke(new Item { resource = resource, amount = amount });
        NotifyAndSave();
        return (excess != 0, excess);
    }

    /// <summary>Removes items. If a position is given, the display animates them flying there.</summary>
    /// <param name="consume">The resource and amount to remove, clamped to what is held.</param>
    /// <param name="position">Where the items fly to.</param>
    /// <param name="playHaptics">Whether to play haptics during the animation.</param>
    /// <param name="callback">Runs when the animation ends; never called if there is no position or no display.</param>
    public void ConsumeResource(Consumption consume, Vector3? position = null, bool playHaptics = false, Action? callback = null) =>
        ConsumeResources([consume], position, playHaptics, callback);

    public void ConsumeResource(
        ResourceManager.Type resource,
        int amount,
        Vector3? position = null,
        bool playHaptics = false,
        Action? callback = null
    ) => ConsumeResource(new Consumption(resource, amount), position, playHaptics, callback);

    /// <inheritdoc cref="ConsumeResource(Consumption, Vector3?, bool, Action?)"/>
    public void ConsumeResources(List<Consumption> consume, Vector3? position = null, bool playHaptics = false, Action? callback = null)
    {
        // Start the animation first, while the display still has the items.
        if (position is { } target)
            AnimateItemsToPos(consume, target, playHaptics, callback);
        foreach (var wanted in consume)
        {
            if (Find(wanted.resource) is not { } item)
                continue;
            item.amount = Math.Max(0, item.amount - wanted.amount);
            if (item.amount == 0)
                contents.Remove(item);
        }

        NotifyAndSave();
    }

    /// <summary>Sets the limit for one resource. Items already held are kept.</summary>
    public void SetLimit(ResourceManager.Type resource, int max)
    {
        var limit = FindLimit(resource);
        if (limit == null)
            limits.Add(limit = new Limit { resource = resource });
        limit.max = max;
    }

    public void Clear()
    {
        contents.Clear();
        NotifyAndSave();
    }

    /// <summary>Loads the saved contents, without invalid items.</summary>
    public void Load()
    {
        contents.Clear();
        if (!StoredText.TryRead<SaveData>(Preferences.GetText(StorageKey), out var stored) || stored == null)
            return;
        contents.AddRange(
            stored.list.Where(static item => item is { amount: > 0 and <= MaxStoredAmount } && Enum.IsDefined(item.resource))
        );
    }

    /// <summary>Writes a <see cref="SaveData"/> without reflection, since this runs on every harvest hit of every helper.</summary>
    public void Save()
    {
        var text = new DefaultInterpolatedStringHandler(0, 0, CultureInfo.InvariantCulture, stackalloc char[512]);
        text.AppendLiteral("{\"list\":[");
        for (var i = 0; i < contents.Count; i++)
        {
            text.AppendLiteral(i == 0 ? "{\"resource\":" : ",{\"resource\":");
            text.AppendFormatted((int)contents[i].resource);
            text.AppendLiteral(",\"amount\":");
            text.AppendFormatted(contents[i].amount);
            text.AppendLiteral("}");
        }

        text.AppendLiteral("]}");
        Preferences.SetText(StorageKey, text.ToStringAndClear());
    }

    public void Debug()
    {
        EngineLog.Info($"Inventory {id}:");
        foreach (var item in contents)
            EngineLog.Info($"{item.resource}: {item.amount}");
    }

    /// <summary>Clamps an item to the limits and returns the excess, which is negative if the resource's own limit applied.</summary>
    private int ClampToLimits(Item item, int added)
    {
        if (FindLimit(item.resource) is { } limit && item.amount > limit.max)
        {
            var tooMuch = item.amount - limit.max;
            item.amount = limit.max;
            return -tooMuch;
        }

        if (maximumInventorySize <= 0 || totalItems <= maximumInventorySize)
            return 0;
        // Never remove items that were already held, even if the capacity has since shrunk.
        var excess = Math.Min(totalItems - maximumInventorySize, Math.Max(0, added));
        item.amount -= excess;
        return excess;
    }

    private Item? Find(ResourceManager.Type resource)
    {
        foreach (var item in contents)
        {
            if (item.resource == resource)
                return item;
        }

        return null;
    }

    private Limit? FindLimit(ResourceManager.Type resource)
    {
        foreach (var limit in limits)
        {
            if (limit.resource == resource)
                return limit;
        }

        return null;
    }

    private void NotifyAndSave()
    {
        onContentsChanged.Invoke();
        Save();
    }

    public sealed class Item
    {
        public ResourceManager.Type resource;
        public int amount;
    }

    /// <summary>An amount of a resource to remove.</summary>
    public sealed class Consumption
    {
        public ResourceManager.Type resource;
        public int amount;

        public Consumption() { }

        public Consumption(ResourceManager.Type resource, int amount)
        {
            this.resource = resource;
            this.amount = amount;
        }

        public Consumption(Item item)
            : this(item.resource, item.amount) { }
    }

    public sealed class Limit
    {
        public ResourceManager.Type resource;
        public int max;
    }

    public sealed class SaveData
    {
        public List<Item> list = [];
    }
}
