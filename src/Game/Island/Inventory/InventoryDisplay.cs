/// <summary>Draws what a character carries as stacks on its back.</summary>
public sealed class InventoryDisplay : Component
{
    /// <summary>The longest side of a carried item.</summary>
    private const float ItemSize = 0.4f;

    private static readonly PerHost<bool> visible = new(static () => true);

    public int columns = 3;
    public int rows = 2;

    /// <summary>Items in a column.</summary>
    public int stacks = 12;

    public float spacing = 0.2f;
    public Inventory? inventory;

    private readonly List<RenderData> inventoryRenderData = [];

    /// <summary>Whether carried stacks are drawn at all.</summary>
    public static bool isVisible
    {
        get => visible.Value;
        set => visible.Value = value;
    }

    private int Capacity => rows * stacks * columns;

    public void SetInventory(Inventory inventory)
    {
        this.inventory?.onContentsChanged.Remove(OnContentsChanged);
        this.inventory = inventory;
        inventory.onContentsChanged.Add(OnContentsChanged);
        inventory.AnimateItemsToPos = AnimateItemsToPosition;
        OnContentsChanged();
    }

    /// <summary>Rebuilds the stacks. If not all items fit, each resource gets a proportional number of slots.</summary>
    public void OnContentsChanged()
    {
        var drawn = 0;
        if (inventory != null)
        {
            var total = inventory.totalItems;
            var capacity = Capacity;
            foreach (var item in inventory.contents)
            {
                if (ResourceManager.GetData(item.resource) is not { CarriedMesh: not null } record)
                    continue;
                var slotCount = total > capacity ? (int)MathF.Floor((float)item.amount / total * capacity) : item.amount;
                for (var i = 0; i < item.amount && i <= slotCount && drawn < capacity; i++)
                    FillSlot(record, ++drawn);
            }
        }

        inventoryRenderData.RemoveRange(drawn, inventoryRenderData.Count - drawn);
    }

    /// <summary>Animates the items of the given resources flying to a position, topmost first.</summary>
    public void AnimateItemsToPosition(List<Inventory.Consumption> items, Vector3 position, bool playHaptic, Action? callback)
    {
        var resources = items.ConvertAll(static item => item.resource);
        var flying = inventoryRenderData.FindAll(drawn => resources.Contains(drawn.type));
        flying.Sort(static (a, b) => b.position.Y.CompareTo(a.position.Y));
        if (flying.Count == 0)
        {
            callback?.Invoke();
            return;
        }

        // The animation owns these items from now on.
        inventoryRenderData.RemoveAll(flying.Contains);
        new SceneObject("InventoryContentsAnimation", Transform)
            .Add<InventoryContentsAnimation>()
            .AnimateItemsToPosition(flying, position, playHaptic, callback);
    }

    /// <summary>Finishes all running item animations, so that their callbacks run now.</summary>
    public void FinishAnimations() => GetAllInChildren<InventoryContentsAnimation>().ForEach(static animation => animation.Finish());

    /// <param name="slot">The slot number, starting at 1.</param>
    public Vector3 GetObjectPositon(int slot) => Transform.Position + Vector3.Transform(GetSlotPosition(slot), Transform.Rotation);

    public static Vector3 SizeObjectToFixedWorldSize(MeshData mesh, float maxWorldSize)
    {
        var size = mesh.Bounds.Size;
        var longest =
            size.X > size.Y && size.X > size.Z ? size.X
            : size.Y > size.X && size.Y > size.Z ? size.Y
            : size.Z;
        return new Vector3(maxWorldSize / longest);
    }

    protected override void OnLateFrame()
    {
        if (isVisible)
            Draw(inventoryRenderData, Transform);
    }

    protected override void OnDestroyed() => inventory?.onContentsChanged.Remove(OnContentsChanged);

    /// <summary>Draws items for one frame, relative to a transform.</summary>
    internal static void Draw(List<RenderData> items, Transform at)
    {
        var origin = at.Position;
        var originRotation = at.Rotation;
        foreach (var item in items)
        {
            if (!item.draw)
                continue;
            item.matrix = Matrix4x4.CreateScale(item.scale) * Matrix4x4.CreateFromQuaternion(originRotation * item.rotation);
            item.matrix.Translation = origin + Vector3.Transform(item.position, originRotation);
            for (var part = 0; part < item.materials.Length; part++)
                Rendering.DrawMesh(item.mesh, item.matrix, item.materials[part], part);
        }
    }

    /// <summary>Fills a slot, reusing its render data, since this runs on every harvest hit of every helper.</summary>
    private void FillSlot(ResourceManager.Data record, int slot)
    {
        if (inventoryRenderData.Count < slot)
            inventoryRenderData.Add(new RenderData());
        var drawn = inventoryRenderData[slot - 1];
        drawn.type = record.type;
        drawn.mesh = record.CarriedMesh!;
        drawn.materials = record.CarriedMaterials;
        drawn.position = GetSlotPosition(slot);
        drawn.rotation = Angles.ToRotation(record.backpackModelRotation);
        drawn.scale = SizeObjectToFixedWorldSize(drawn.mesh, ItemSize) * record.backpackModelScale;
    }

    /// <summary>The local position of a slot. Slots fill the middle column, then the left and the right, then the row behind.</summary>
    private Vector3 GetSlotPosition(int slot)
    {
        var (stack, level) = Math.DivRem(slot - 1, stacks);
        var (row, column) = Math.DivRem(stack, columns);
        var offsetX = column switch
        {
            1 => -spacing,
            2 => spacing,
            _ => 0,
        };
        return new Vector3(offsetX, level * spacing, row == 1 ? -spacing : 0);
    }

    /// <summary>One drawn item.</summary>
    public sealed class RenderData
    {
        public bool draw = true;
        public ResourceManager.Type type;
        public MeshData mesh = null!;

        /// <summary>One for each part of the mesh.</summary>
        public Material[] materials = [];

        /// <summary>The offset from the display, in world units.</summary>
        public Vector3 position;

        public Quaternion rotation;
        public Vector3 scale;
        public Matrix4x4 matrix;
    }
}
