/// <summary>Draws what a character carries as stacks on its back.</summary>
public sealed partial class InventoryDisplay : Component
{
    private static readonly PerHost<bool> shows = new(static () => true);

    public int columns = 3;
    public int rows = 2;
    public int stacks = 12;
    public float spacing = 0.2f;
    public Inventory? inventory;

    /// <summary>Whether carried stacks are drawn at all.</summary>
    public static bool isVisible
    {
        get => shows.Value;
        set => shows.Value = value;
    }

    public void SetInventory(Inventory inventory) { } // TODO

    public void OnContentsChanged() { } // TODO

    public void AnimateItemsToPosition(List<Inventory.Consumption> items, Vector3 position, bool playHaptic, Action? callback) => callback?.Invoke(); // TODO

    /// <param name="slot">Counts from 1.</param>
    public Vector3 GetObjectPositon(int slot) => Transform.Position; // TODO

    public static Vector3 SizeObjectToFixedWorldSize(MeshData mesh, float maxWorldSize) => Vector3.One; // TODO

    /// <summary>One drawn item.</summary>
    public sealed class RenderData
    {
        public bool draw = true;
        public ResourceManager.Type type;
        public MeshData mesh = null!;
        public Material[] materials = [];
        public Vector3 position;
        public Quaternion rotation;
        public Vector3 scale;
        public Matrix4x4 matrix;
    }
}
