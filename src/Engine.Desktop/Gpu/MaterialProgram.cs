using Driftrow.Engine.Desktop.World;
using Driftrow.Engine.Graphics;
using Raylib_cs;
using Material = Driftrow.Engine.Graphics.Material;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>A shader program whose uniforms are set from the named values of a material.</summary>
internal sealed class MaterialProgram(ShaderProgram program)
{
    private readonly List<string> floatsSet = [];

    public ShaderProgram Program => program;

    /// <summary>Binds the program and sets the material's values. Floats that the material lacks are 0.</summary>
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
        // Select the slot first: uploading a texture unbinds the texture in the active slot.
        Rlgl.ActiveTextureSlot(slot);
        program.Set(name, slot, GpuTexture.IdOf(texture));
    }
}
