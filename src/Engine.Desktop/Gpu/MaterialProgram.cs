using Driftrow.Engine.Desktop.World;
using Driftrow.Engine.Graphics;
using Raylib_cs;
using Material = Driftrow.Engine.Graphics.Material;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>A program whose uniforms are the named values of a material.</summary>
internal sealed class MaterialProgram(ShaderProgram program)
{
    private readonly List<string> floatsSet = [];

    public ShaderProgram Program => program;

    /// <summary>Makes it the current program, with the material's values. A float that the material lacks is 0.</summary>
    public void Use(Material material)
    {
        program.Use();
        foreach (var name in floatsSet)
            program.Set(name, 0f);
        floatsSet.Clear();
        foreach (var (name, value) in material.Floats)
        {
            program.Set(name, value);
            floatsSet.Add(name);
        }

        foreach (var (name, value) in material.Vectors)
            program.Set(name, value);

        var slot = TextureSlots.FirstOfMaterial;
        foreach (var (name, texture) in material.Textures)
            Bind(name, slot++, texture);
    }

    public void Bind(string name, int slot, Texture texture)
    {
        // Uploading a texture unbinds what the active slot holds.
        Rlgl.ActiveTextureSlot(slot);
        program.Set(name, slot, GpuTexture.IdOf(texture));
    }
}
