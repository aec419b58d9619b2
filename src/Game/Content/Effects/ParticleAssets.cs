using Driftrow.Content.Models;

namespace Driftrow.Content.Effects;

/// <summary>The meshes, colours and material shared by particle effects.</summary>
internal static class ParticleAssets
{
    public static readonly Material Glow = new() { IsUnlit = true };

    public static readonly Color[] Gold = [Color.Hex(0xFFF3B0), Color.Hex(0xFFE066), Color.White];

    public static readonly Color[] Water = [Color.White, Color.Hex(0xE2FBFF), Color.Hex(0xA5EDF5)];

    /// <summary>A four-pointed star.</summary>
    public static readonly MeshData Star = Shape.Of(mesh =>
    {
        for (var ray = 0; ray < 4; ray++)
        {
            using (mesh.At(Vector3.Zero, new Vector3(0, 0, ray * 90)))
            {
                Vector3 right = new(0.1f, 0.1f, 0),
                    tip = new(0, 0.5f, 0),
                    left = new(-0.1f, 0.1f, 0);
                mesh.Quad(Vector3.Zero, right, tip, left, Color.White);
                mesh.Quad(left, tip, right, Vector3.Zero, Color.White);
            }
        }
    });

    /// <summary>A slip of paper, also used for leaves.</summary>
    public static readonly MeshData Flake = Shape.Of(mesh =>
        mesh.Cloth(
            new Vector3(-0.5f, -0.3f, 0),
            new Vector3(0.5f, -0.3f, 0.1f),
            new Vector3(0.5f, 0.3f, 0),
            new Vector3(-0.5f, 0.3f, 0.1f),
            Color.White
        )
    );

    /// <summary>A flat ring of radius 1.</summary>
    public static readonly MeshData Ring = Shape.Of(mesh =>
    {
        using (mesh.At(Vector3.Zero, scale: new Vector3(1, 0.1f, 1)))
            mesh.Ring(Vector3.Zero, radius: 1, thickness: 0.07f, _ => Color.White, parts: 28, sides: 4);
    });

    /// <summary>Adds a particle emitter to an effect. Shadows are off by default, since they are expensive and barely visible.</summary>
    public static Particles AddParticles(this SceneObject effect, Action<Particles> setup)
    {
        var emitter = new SceneObject("Particles", effect.Transform);
        return emitter.Add<Particles>(p =>
        {
            p.CastsShadow = false;
            p.Duration = 0;
            setup(p);
        });
    }
}
