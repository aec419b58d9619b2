using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// The modelling kit: a pen that puts simple solids together into one mesh. Solids stand on the point they are given
/// (balls and rings lie around it); <see cref="At(float, float, float, float)"/> moves and turns what follows.
/// </summary>
public sealed partial class MeshBuilder
{
    private readonly List<Vector3> positions = [];
    private readonly List<Vector3> normals = [];
    private readonly List<uint> colors = [];
    private readonly List<Vector2> traits = [];
    private readonly List<Vector2> texCoords = [];
    private readonly Random random;
    private Matrix4x4 frame = Matrix4x4.Identity;
    private Matrix4x4 normalFrame = Matrix4x4.Identity;
    private bool isMirrored;

    /// <param name="seed">The same seed varies tones and shapes in the same way.</param>
    public MeshBuilder(int seed = 1) => random = new Random(seed);

    /// <summary>Round solids get round normals while this is set; otherwise every triangle shows as a facet.</summary>
    public bool Smooth { get; set; }

    /// <summary>Scales the number of facets of round solids, so that one recipe serves near and far.</summary>
    public float Tessellation { get; set; } = 1;

    /// <summary>How far what follows sways in the wind, for each unit above <see cref="SwayFrom"/>.</summary>
    public float Sway { get; set; }

    public float SwayFrom { get; set; }

    /// <summary>How much what follows glows by itself, from 0 to 1.</summary>
    public float Gloss { get; set; }

    /// <summary>Gives what follows texture coordinates, from each corner's position in the finished mesh.</summary>
    public Func<Vector3, Vector2>? TextureMapping { get; set; }

    public int TriangleCount => positions.Count / 3;

    /// <summary>Draws at another place, turned about the vertical axis, until the answer is disposed.</summary>
    public Placement At(float x, float y, float z, float turn = 0) => At(new Vector3(x, y, z), new Vector3(0, turn, 0));

    /// <param name="position">The new origin, seen from the present one.</param>
    /// <param name="angles">Degrees about x, y and z.</param>
    /// <param name="scale">The new size; a negative axis mirrors.</param>
    public Placement At(Vector3 position, Vector3 angles = default, Vector3? scale = null)
    {
        var before = frame;
        SetFrame(
            Matrix4x4.CreateScale(scale ?? Vector3.One)
                * Matrix4x4.CreateFromQuaternion(Angles.ToRotation(angles))
                * Matrix4x4.CreateTranslation(position)
                * before
        );
        return new Placement(this, before);
    }

    /// <summary>The height in the finished mesh of a point of the present place, as <see cref="SwayFrom"/> needs it.</summary>
    public float HeightOf(Vector3 point) => Place(point).Y;

    /// <summary>A number between two others, from the mesh's own seed.</summary>
    public float Between(float from, float to) => from + ((to - from) * random.NextSingle());

    public T Pick<T>(IReadOnlyList<T> items) => items[random.Next(items.Count)];

    /// <summary>The colour a little lighter or darker, so that neighbours of one kind differ.</summary>
    public Color Vary(Color color, float by = 0.03f) => color.Shade(Between(1 - by, 1 + by));

    /// <summary>Puts a finished mesh at the present place.</summary>
    public void Add(MeshData mesh)
    {
        for (var i = 0; i < mesh.Positions.Length; i += 3)
        {
            for (var corner = 0; corner < 3; corner++)
            {
                var from = i + (isMirrored ? 2 - corner : corner);
                positions.Add(Vector3.Transform(mesh.Positions[from], frame));
                normals.Add(Vector3.Normalize(Vector3.TransformNormal(mesh.Normals[from], normalFrame)));
                colors.Add(mesh.Colors[from]);
                traits.Add(mesh.Traits[from]);
                if (mesh.TexCoords != null)
                    SetTexCoord(mesh.TexCoords[from]);
            }
        }
    }

    public MeshData Build() =>
        new()
        {
            Positions = [.. positions],
            Normals = [.. normals],
            Colors = [.. colors],
            Traits = [.. traits],
            TexCoords = texCoords.Count == 0 ? null : [.. texCoords, .. new Vector2[positions.Count - texCoords.Count]],
        };

    /// <summary>Sets that of the last corner. Earlier corners without one get (0, 0).</summary>
    private void SetTexCoord(Vector2 value)
    {
        while (texCoords.Count < positions.Count - 1)
            texCoords.Add(default);
        texCoords.Add(value);
    }

    private void SetFrame(Matrix4x4 value)
    {
        frame = value;
        isMirrored = value.GetDeterminant() < 0;
        normalFrame = Matrix4x4.Invert(value, out var inverse) ? Matrix4x4.Transpose(inverse) : value;
    }

    /// <summary>Ends a change of place when it is disposed.</summary>
    public readonly struct Placement(MeshBuilder builder, Matrix4x4 before) : IDisposable
    {
        public void Dispose() => builder.SetFrame(before);
    }
}
