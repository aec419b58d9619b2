using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// Builds a mesh from simple solids. A solid's position is the centre of its base, or the centre for balls and rings.
/// <see cref="At(float, float, float, float)"/> moves and rotates the solids added after it.
/// </summary>
public sealed partial class MeshBuilder
{
    private readonly List<Vector3> positions = [];
    private readonly List<Vector3> normals = [];
    private readonly List<uint> colors = [];
    private readonly List<Vector2> swayAndEmission = [];
    private readonly List<Vector2> texCoords = [];
    private readonly Random random;
    private Matrix4x4 transform = Matrix4x4.Identity;
    private Matrix4x4 normalTransform = Matrix4x4.Identity;
    private bool isMirrored;

    /// <param name="seed">The seed for random variations of colour and shape.</param>
    public MeshBuilder(int seed = 1) => random = new Random(seed);

    /// <summary>Whether round solids are smooth-shaded instead of flat-shaded.</summary>
    public bool Smooth { get; set; }

    /// <summary>Scales the subdivision of balls, so that the same code can build several levels of detail.</summary>
    public float Tessellation { get; set; } = 1;

    /// <summary>How far subsequent vertices sway in the wind, per unit of height above <see cref="SwayFrom"/>.</summary>
    public float Sway { get; set; }

    public float SwayFrom { get; set; }

    /// <summary>The emissive strength of subsequent vertices, from 0 to 1.</summary>
    public float Emission { get; set; }

    /// <summary>Computes the texture coordinates of subsequent vertices from their positions in the finished mesh.</summary>
    public Func<Vector3, Vector2>? TextureMapping { get; set; }

    /// <summary>Moves the origin and rotates it about the y axis, until the result is disposed.</summary>
    public Placement At(float x, float y, float z, float turn = 0) => At(new Vector3(x, y, z), new Vector3(0, turn, 0));

    /// <param name="position">The new origin, relative to the current one.</param>
    /// <param name="angles">Degrees about x, y and z.</param>
    /// <param name="scale">The scale; a negative component mirrors.</param>
    public Placement At(Vector3 position, Vector3 angles = default, Vector3? scale = null)
    {
        var before = transform;
        SetTransform(
            Matrix4x4.CreateScale(scale ?? Vector3.One)
                * Matrix4x4.CreateFromQuaternion(Angles.ToRotation(angles))
                * Matrix4x4.CreateTranslation(position)
                * before
        );
        return new Placement(this, before);
    }

    /// <summary>Returns a local point's height in the finished mesh, for use as <see cref="SwayFrom"/>.</summary>
    public float HeightOf(Vector3 point) => TransformPoint(point).Y;

    /// <summary>Returns a random number in a range, from the builder's seed.</summary>
    public float Between(float from, float to) => from + ((to - from) * random.NextSingle());

    public T Pick<T>(IReadOnlyList<T> items) => items[random.Next(items.Count)];

    /// <summary>Returns the colour made randomly a little lighter or darker, so that similar parts differ.</summary>
    public Color Vary(Color color, float by = 0.03f) => color.Shade(Between(1 - by, 1 + by));

    public MeshData Build() =>
        new()
        {
            Positions = [.. positions],
            Normals = [.. normals],
            Colors = [.. colors],
            SwayAndEmission = [.. swayAndEmission],
            TexCoords = texCoords.Count == 0 ? null : [.. texCoords, .. new Vector2[positions.Count - texCoords.Count]],
        };

    /// <summary>Sets the texture coordinates of the last vertex. Earlier vertices without any get (0, 0).</summary>
    private void SetTexCoord(Vector2 value)
    {
        while (texCoords.Count < positions.Count - 1)
            texCoords.Add(default);
        texCoords.Add(value);
    }

    private void SetTransform(Matrix4x4 value)
    {
        transform = value;
        isMirrored = value.GetDeterminant() < 0;
        normalTransform = Matrix4x4.Invert(value, out var inverse) ? Matrix4x4.Transpose(inverse) : value;
    }

    /// <summary>Restores the builder's previous transform when disposed.</summary>
    public readonly struct Placement(MeshBuilder builder, Matrix4x4 before) : IDisposable
    {
        public void Dispose() => builder.SetTransform(before);
    }
}
