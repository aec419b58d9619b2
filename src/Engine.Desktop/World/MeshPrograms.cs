using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;
using Material = Driftrow.Engine.Graphics.Material;
using Shader = Driftrow.Engine.Graphics.Shader;

namespace Driftrow.Engine.Desktop.World;

/// <summary>The shader variants for meshes: lit or unlit, textured or untextured.</summary>
/// <param name="switches">Preprocessor symbols defined in all variants.</param>
internal sealed class MeshPrograms(params string[] switches)
{
    private readonly ShaderProgram[] programs =
    [
        new("mesh.vertex", "mesh.fragment", switches),
        new("mesh.vertex", "mesh.fragment", [.. switches, "TEXTURED"]),
        new("mesh.vertex", "mesh.fragment", [.. switches, "UNLIT"]),
        new("mesh.vertex", "mesh.fragment", [.. switches, "UNLIT", "TEXTURED"]),
    ];

    private readonly Dictionary<Shader, MaterialProgram> surfaces = [];
    private Action<ShaderProgram>? prepareView;
    private ShaderProgram? current;
    private Texture? texture;

    /// <summary>Sets the per-view uniforms of all variants.</summary>
    public void Begin(Action<ShaderProgram> prepare)
    {
        current = null;
        prepareView = prepare;
        foreach (var program in programs)
        {
            program.Use();
            prepare(program);
        }
    }

    /// <summary>Forgets which program is bound. Call it after other code has bound a program.</summary>
    public void Resume() => current = null;

    /// <summary>Binds the program and texture for a batch.</summary>
    public void Choose(BatchKey look)
    {
        if (look.Material?.Shader is { } shader)
        {
            ChooseSurface(shader, look.Material);
            return;
        }

        var next = programs[(look.IsUnlit ? 2 : 0) + (look.Texture != null ? 1 : 0)];
        if (next == current && look.Texture == texture)
            return;
        if (next != current)
            next.Use();
        current = next;
        texture = look.Texture;
        if (texture == null)
            return;
        // Select the slot first: uploading a texture unbinds the texture in the active slot.
        Rlgl.ActiveTextureSlot(TextureSlots.Picture);
        next.Set("picture", TextureSlots.Picture, GpuTexture.IdOf(texture));
    }

    private void ChooseSurface(Shader shader, Material material)
    {
        if (!surfaces.TryGetValue(shader, out var surface))
        {
            var vertex = ShaderProgram.Include("mesh.vertex");
            var fragment = ShaderProgram.Include("mesh.fragment") + shader.Fragment;
            surface = new MaterialProgram(ShaderProgram.FromSource(shader.Name, vertex, fragment, [.. switches, "TEXTURED", "SURFACE"]));
            surfaces[shader] = surface;
        }

        surface.Use(material);
        surface.Bind("picture", TextureSlots.Picture, material.Texture ?? Texture.White);
        prepareView?.Invoke(surface.Program);
        current = surface.Program;
    }
}
