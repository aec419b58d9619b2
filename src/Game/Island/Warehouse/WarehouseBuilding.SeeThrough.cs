/// <summary>Makes the hut transparent while the player is behind it.</summary>
public sealed partial class WarehouseBuilding
{
    private const float TransparentDistance = 5;
    /// <summary>
    /// Larger than TransparentDistance, so that the material doesn't flicker at the edge: at
    /// distance 5.5 the hut keeps its current look.
    /// </summary>
    private const float OpaqueDistance = 6;

    public MeshRenderer? hutMesh;
    public Material? transparentMaterial;
    public bool isTransparent;

    /// <summary>
    /// Taken from the mesh on creation; while it is null, the hut never changes its material.
    /// </summary>
    private Material? originalMat;

    private void UpdateTransparency(Vector3 player)
    {
        if (hutMesh.OrNull() is not { } mesh || transparentMaterial == null || originalMat == null)
            return;
        var distance = Vector3.Distance(player, Transform.Position);
        // Only the Z axis decides what counts as behind; the distance is checked separately.
        var isBehind = player.Z > Transform.Position.Z;
        if (!isTransparent && isBehind && distance < TransparentDistance)
        {
            transparentMaterial.Texture = originalMat.Texture;
            mesh.Material = transparentMaterial;
            isTransparent = true;
        }
        else if (isTransparent && (!isBehind || distance > OpaqueDistance))
        {
            mesh.Material = originalMat;
            isTransparent = false;
        }
    }
}
