/*
 * Holds the UI's quads in one GPU buffer and draws ranges of them by instancing. Upload replaces
 * the contents, calling Grow when they don't fit, and Draw points the vertex attributes at the
 * range it is given. Upload must therefore come before Draw.
 */
using System.Numerics;
using Driftrow.Engine.Ui;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Ui;

/// <summary>The GPU instance buffer of the UI's quads, uploaded every frame.</summary>
internal sealed unsafe class QuadBuffer
{
    private const int VerticesPerQuad = 6;
    private const int VectorAttributes = 6;
    private const int ColorAttributes = 4;

    private readonly uint vertexArray = Rlgl.LoadVertexArray();
    private uint buffer;
    private int capacity;

    public void Upload(ReadOnlySpan<UiQuad> quads)
    {
        if (capacity < quads.Length)
            Grow(quads.Length * 2);
        fixed (UiQuad* data = quads)
            Rlgl.UpdateVertexBuffer(buffer, data, quads.Length * sizeof(UiQuad), 0);
    }

    public void Draw(int first, int count)
    {
        Rlgl.EnableVertexArray(vertexArray);
        Rlgl.EnableVertexBuffer(buffer);
        // Instances are counted from 0, so a range is selected by shifting the attribute pointers
        // to its first quad.
        var start = first * sizeof(UiQuad);
        for (var i = 0; i < VectorAttributes; i++)
        {
            Rlgl.SetVertexAttribute((uint)i, 4, Rlgl.FLOAT, false, sizeof(UiQuad), start + (i * sizeof(Vector4)));
        }

        for (var i = 0; i < ColorAttributes; i++)
        {
            // The colours follow the six vectors in each quad: colour 1 starts 6 * 16 + 4 = 100
            // bytes in.
            var offset = start + (VectorAttributes * sizeof(Vector4)) + (i * sizeof(uint));
            Rlgl.SetVertexAttribute((uint)(VectorAttributes + i), 4, Rlgl.UNSIGNED_BYTE, true, sizeof(UiQuad), offset);
        }

        Rlgl.DrawVertexArrayInstanced(0, VerticesPerQuad, count);
    }

    private void Grow(int newCapacity)
    {
        if (buffer != 0)
            Rlgl.UnloadVertexBuffer(buffer);
        capacity = newCapacity;
        Rlgl.EnableVertexArray(vertexArray);
        buffer = Rlgl.LoadVertexBuffer(null, newCapacity * sizeof(UiQuad), true);
        for (var i = 0u; i < VectorAttributes + ColorAttributes; i++)
        {
            Rlgl.EnableVertexAttribute(i);
            // A divisor of 1 advances the attribute once per quad, so all six vertices read the
            // same values.
            Rlgl.SetVertexAttributeDivisor(i, 1);
        }
    }
}
