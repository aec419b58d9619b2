using System.IO;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>A GPU shader program, compiled from the embedded files in the Shaders folder.</summary>
internal sealed unsafe class ShaderProgram
{
    private readonly uint id;
    private readonly Dictionary<string, int> locations = new(StringComparer.Ordinal);

    /// <param name="vertex">The vertex shader's file name, without ".glsl".</param>
    /// <param name="fragment">The fragment shader's file name, without ".glsl".</param>
    /// <param name="defines">Preprocessor symbols to define.</param>
    public ShaderProgram(string vertex, string fragment, params string[] defines)
        : this($"{vertex} + {fragment}", (Include(vertex), Include(fragment)), defines) { }

    private ShaderProgram(string name, (string Vertex, string Fragment) source, string[] defines)
    {
        fixed (
            byte* vertexCode = Preprocess(source.Vertex, defines),
                fragmentCode = Preprocess(source.Fragment, defines)
        )
        {
            id = Rlgl.LoadShaderCode((sbyte*)vertexCode, (sbyte*)fragmentCode);
        }

        // Raylib returns its default program when a shader does not compile.
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
            throw new InvalidOperationException($"The shader {name} does not compile.");
    }

    /// <summary>Compiles a program from source text, which may include the files in the Shaders folder.</summary>
    public static ShaderProgram FromSource(string name, string vertex, string fragment, params string[] defines) =>
        new(name, (vertex, fragment), defines);

    /// <summary>Returns the #include line for a shader file, named without ".glsl".</summary>
    public static string Include(string file) => $"#include \"{file}.glsl\"\n";

    public void Use() => Rlgl.EnableShader(id);

    public void Set(string name, float value) => Set(name, &value, ShaderUniformDataType.Float);

    public void Set(string name, Vector2 value) => Set(name, &value, ShaderUniformDataType.Vec2);

    public void Set(string name, Vector3 value) => Set(name, &value, ShaderUniformDataType.Vec3);

    public void Set(string name, Vector4 value) => Set(name, &value, ShaderUniformDataType.Vec4);

    /// <summary>Sets a matrix uniform. Shaders use row vectors like the game does: vector * matrix.</summary>
    public void Set(string name, Matrix4x4 value)
    {
        var location = LocationOf(name);
        if (location >= 0)
            Rlgl.SetUniformMatrices(location, &value, 1);
    }

    /// <summary>Binds a texture to a sampler.</summary>
    public void Set(string name, int slot, uint texture)
    {
        Set(name, &slot, ShaderUniformDataType.Int);
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
    }

    private static byte[] Preprocess(string source, string[] defines)
    {
        var code = new StringBuilder("#version 330\n#extension GL_ARB_texture_gather : enable\n");
        foreach (var flag in defines)
            code.Append("#define ").Append(flag).Append('\n');
        Append(code, new StringReader(source));
        return Encoding.ASCII.GetBytes(code.Append('\0').ToString());
    }

    private static void AppendFile(StringBuilder code, string file)
    {
        using var stream =
            typeof(ShaderProgram).Assembly.GetManifestResourceStream(file)
            ?? throw new FileNotFoundException($"There is no shader file {file}.");
        using var reader = new StreamReader(stream);
        Append(code, reader);
    }

    private static void Append(StringBuilder code, TextReader reader)
    {
        while (reader.ReadLine() is { } line)
        {
            if (line.StartsWith("#include ", StringComparison.Ordinal))
                AppendFile(code, line[9..].Trim('"'));
            else
                code.Append(line).Append('\n');
        }
    }

    private void Set(string name, void* value, ShaderUniformDataType type)
    {
        var location = LocationOf(name);
        if (location >= 0)
            Rlgl.SetUniform(location, value, (int)type, 1);
    }

    private int LocationOf(string name)
    {
        if (locations.TryGetValue(name, out var cached))
            return cached;
        var text = Marshal.StringToCoTaskMemUTF8(name);
        var location = Rlgl.GetLocationUniform(id, (sbyte*)text);
        Marshal.FreeCoTaskMem(text);
        return locations[name] = location;
    }
}
