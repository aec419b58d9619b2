using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;
using Material = Driftrow.Engine.Graphics.Material;
using Shader = Driftrow.Engine.Graphics.Shader;

namespace Driftrow.Engine.Desktop.World;

/// <summary>The shader variants for meshes: lit or unlit, textured or untextured.</summary>
/// <param name="defines">Preprocessor symbols defined in all variants.</param>
internal sealed class MeshPrograms(params string[] defines)
{
    private readonly ShaderProgram[] programs =
    [
        new("mesh.vertex", "mesh.fragment", defines),
        new("mesh.vertex", "mesh.fragment", [.. defines, "TEXTURED"]),
        new("mesh.vertex", "mesh.fragment", [.. defines, "UNLIT"]),
        new("mesh.vertex", "mesh.fragment", [.. defines, "UNLIT", "TEXTURED"]),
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
    public void ResetBinding() => current = null;

    /// <summary>Binds the program and texture for a batch.</summary>
    public void Bind(BatchKey key)
    {
        if (key.Material?.Shader is { } shader)
        {
            BindSurfaceShader(shader, key.Material);
            return;
        }

        var next = programs[(key.IsUnlit ? 2 : 0) + (key.Texture != null ? 1 : 0)];
        if (next == current && key.Texture == texture)
            return;
        if (next != current)
            next.Use();
        current = next;
        texture = key.Texture;
        if (texture == null)
            return;
        // Select the slot first: uploading a texture unbinds the texture in the active slot.
        Rlgl.ActiveTextureSlot(TextureSlots.MainTexture);
        next.Set("picture", TextureSlots.MainTexture, GpuTexture.IdOf(texture));
    }

    private void BindSurfaceShader(Shader shader, Material material)
    {
        if (!surfaces.TryGetValue(shader, out var surface))
        {
            var vertex = ShaderProgram.Include("mesh.vertex");
            var fragment = ShaderProgram.Include("mesh.fragment") + shader.Fragment;
            surface = new MaterialProgram(ShaderProgram.FromSource(shader.Name, vertex, fragment, [.. defines, "TEXTURED", "SURFACE"]));
            surfaces[shader] = surface;
        }

        surface.Use(material);
        surface.Bind("picture", TextureSlots.MainTexture, material.Texture ?? Texture.White);
        prepareView?.Invoke(surface.Program);
        current = surface.Program;
    }
}
