using System.Numerics;
using Driftrow.Engine.Ui;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Ui;

/// <summary>The GPU instance buffer of the UI's quads, uploaded every frame.</summary>
internal sealed unsafe class QuadBuffer
{
    private const int Corners = 6;
    private const int Vectors = 6;
    private const int Colors = 4;

    private readonly uint layout = Rlgl.LoadVertexArray();
    private uint buffer;
    private int length;

    public void Upload(ReadOnlySpan<UiQuad> quads)
    {
        if (length < quads.Length)
            Grow(quads.Length * 2);
        fixed (UiQuad* data = quads)
            Rlgl.UpdateVertexBuffer(buffer, data, quads.Length * sizeof(UiQuad), 0);
    }

    public void Draw(int first, int count)
    {
        Rlgl.EnableVertexArray(layout);
        Rlgl.EnableVertexBuffer(buffer);
        var start = first * sizeof(UiQuad);
        for (var i = 0; i < Vectors; i++)
        {
            Rlgl.SetVertexAttribute((uint)i, 4, Rlgl.FLOAT, false, sizeof(UiQuad), start + (i * sizeof(Vector4)));
        }

        for (var i = 0; i < Colors; i++)
        {
            var offset = start + (Vectors * sizeof(Vector4)) + (i * sizeof(uint));
            Rlgl.SetVertexAttribute((uint)(Vectors + i), 4, Rlgl.UNSIGNED_BYTE, true, sizeof(UiQuad), offset);
        }

        Rlgl.DrawVertexArrayInstanced(0, Corners, count);
    }

    private void Grow(int to)
    {
        if (buffer != 0)
            Rlgl.UnloadVertexBuffer(buffer);
        length = to;
        Rlgl.EnableVertexArray(layout);
        buffer = Rlgl.LoadVertexBuffer(null, to * sizeof(UiQuad), true);
        for (var i = 0u; i < Vectors + Colors; i++)
        {
            Rlgl.EnableVertexAttribute(i);
            Rlgl.SetVertexAttributeDivisor(i, 1);
        }
    }
}
