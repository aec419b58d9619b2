using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// A particle system of small meshes that move, spin and shrink, for puffs, splinters, confetti and splashes. It emits in bursts,
/// continuously, or both.
/// </summary>
public sealed partial class Particles : Renderer
{
    /// <summary>The mesh of each particle; a small ball by default.</summary>
    public MeshData Mesh { get; set; } = PrimitiveMeshes.Puff;

    public Material Material { get; set; } = new();

    /// <summary>The colours from which each particle's is picked at random.</summary>
    public IReadOnlyList<Color> Colors { get; set; } = [Color.White];

    /// <summary>Whether the effect starts whenever it is enabled.</summary>
    public bool PlaysOnEnable { get; set; } = true;

    /// <summary>The number of particles emitted at the start of each cycle.</summary>
    public int Burst { get; set; }

    public float PerSecond { get; set; }

    /// <summary>The number of particles emitted per unit of distance that the object moves.</summary>
    public float PerUnitMoved { get; set; }

    /// <summary>The length of one emission cycle, in seconds.</summary>
    public float Duration { get; set; } = 1;

    public bool Loops { get; set; }

    /// <summary>The range of particle lifetimes, in seconds.</summary>
    public (float From, float To) Life { get; set; } = (0.4f, 0.7f);

    public (float From, float To) Speed { get; set; } = (1, 2);

    public (float From, float To) Size { get; set; } = (0.1f, 0.2f);

    /// <summary>The axis of the emission cone, in local space.</summary>
    public Vector3 Direction { get; set; } = Vector3.UnitY;

    /// <summary>The half angle of the emission cone, in degrees; 180 emits in all directions.</summary>
    public float Spread { get; set; } = 40;

    /// <summary>The radius of the horizontal disc in which particles spawn.</summary>
    public float Radius { get; set; }

    /// <summary>The downward acceleration, in units per second squared; negative values make particles rise.</summary>
    public float Gravity { get; set; } = 4;

    /// <summary>The fraction of its speed that a particle loses per second.</summary>
    public float Drag { get; set; }

    /// <summary>The maximum spin of a particle, in degrees per second.</summary>
    public float MaxSpin { get; set; } = 180;

    /// <summary>Whether the effect uses unscaled time, so that it keeps running while the game is paused.</summary>
    public bool IgnoresGameTime { get; set; }

    public ParticlesStopAction StopAction { get; set; }

    /// <summary>Raised when the effect has ended and its last particle is gone.</summary>
    public EventList Stopped { get; } = new();
}
