/*
 * Makes a square of unindexed triangles centred on the origin at height 0, two for each cell, with
 * normals pointing up and colours, sway and emission left at zero.
 */
using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Desktop.World;

/// <summary>Builds the flat grid that the water's vertex shader displaces into waves.</summary>
internal static class WaterMesh
{
    public static MeshData Build(float size, int cells)
    {
        var positions = new List<Vector3>(cells * cells * 6);
        // Corner 0 lies at -size / 2 and corner number cells at +size / 2; a size of 16 spans -8
        // to 8.
        Vector3 At(int x, int z) => new(((x / (float)cells) - 0.5f) * size, 0, ((z / (float)cells) - 0.5f) * size);
        for (var z = 0; z < cells; z++)
        {
            for (var x = 0; x < cells; x++)
            {
                positions.AddRange([At(x, z), At(x, z + 1), At(x + 1, z + 1), At(x, z), At(x + 1, z + 1), At(x + 1, z)]);
            }
        }

        return new MeshData
        {
            Positions = [.. positions],
            Normals = [.. positions.Select(_ => Vector3.UnitY)],
            Colors = new uint[positions.Count],
            SwayAndEmission = new Vector2[positions.Count],
        };
    }
}
