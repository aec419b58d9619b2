using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

/// <summary>The programs that paint meshes: lit or plain, with a texture or without.</summary>
/// <param name="switches">What all of them have in common.</param>
internal sealed class MeshPrograms(params string[] switches)
{
    private readonly ShaderProgram[] programs =
    [
        new("mesh.vertex", "mesh.fragment", switches),
        new("mesh.vertex", "mesh.fragment", [.. switches, "TEXTURED"]),
        new("mesh.vertex", "mesh.fragment", [.. switches, "UNLIT"]),
        new("mesh.vertex", "mesh.fragment", [.. switches, "UNLIT", "TEXTURED"]),
    ];

    private ShaderProgram? current;
    private Texture? texture;

    /// <summary>Readies all programs for a view.</summary>
    public void Begin(Action<ShaderProgram> prepare)
    {
        current = null;
        foreach (var program in programs)
        {
            program.Use();
            prepare(program);
        }
    }

    /// <summary>Makes the next mesh be painted in its own way.</summary>
    public void Choose(BatchKey look)
    {
        var next = programs[(look.IsUnlit ? 2 : 0) + (look.Texture != null ? 1 : 0)];
        if (next == current && look.Texture == texture) return;
        if (next != current) next.Use();
        (current, texture) = (next, look.Texture);
        if (texture == null) return;
        // Sending a new texture unbinds what the present slot holds.
        Rlgl.ActiveTextureSlot(TextureSlots.Picture);
        next.Set("picture", TextureSlots.Picture, GpuTexture.IdOf(texture));
    }
}
