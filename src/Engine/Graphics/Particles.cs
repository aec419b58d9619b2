using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// Many small meshes that fly, tumble and shrink away: puffs, splinters, confetti, splashes. A burst, a steady stream,
/// or both.
/// </summary>
public sealed partial class Particles : Renderer
{
    /// <summary>What each particle looks like; a round puff when nothing else is set.</summary>
    public MeshData Mesh { get; set; } = PrimitiveMeshes.Puff;

    public Material Material { get; set; } = new();

    /// <summary>Each particle gets one of these.</summary>
    public IReadOnlyList<Color> Colors { get; set; } = [Color.White];

    /// <summary>Starts by itself whenever the object is switched on.</summary>
    public bool PlaysOnEnable { get; set; } = true;

    /// <summary>How many fly off at the start of each round.</summary>
    public int Burst { get; set; }

    public float PerSecond { get; set; }

    /// <summary>How many are left behind on each unit of the object's way.</summary>
    public float PerUnit { get; set; }

    /// <summary>Seconds of a round.</summary>
    public float Duration { get; set; } = 1;

    public bool Loops { get; set; }

    /// <summary>Seconds that a particle lasts, from and to.</summary>
    public (float From, float To) Life { get; set; } = (0.4f, 0.7f);

    public (float From, float To) Speed { get; set; } = (1, 2);

    public (float From, float To) Size { get; set; } = (0.1f, 0.2f);

    /// <summary>The middle of the directions, as seen from the object.</summary>
    public Vector3 Direction { get; set; } = Vector3.UnitY;

    /// <summary>How far directions stray from the middle, in degrees; 180 is all round.</summary>
    public float Spread { get; set; } = 40;

    /// <summary>Particles begin anywhere in a level disc of this radius.</summary>
    public float Radius { get; set; }

    /// <summary>Units a second, each second, downwards; below 0 they rise.</summary>
    public float Gravity { get; set; } = 4;

    /// <summary>The share of its speed that a particle loses in a second.</summary>
    public float Drag { get; set; }

    /// <summary>Degrees a second that particles tumble.</summary>
    public float Tumble { get; set; } = 180;

    /// <summary>Runs on when the game's clock stands still, for effects above an open screen.</summary>
    public bool IgnoresGameTime { get; set; }

    public ParticlesStopAction StopAction { get; set; }

    /// <summary>Raised when the effect has ended and its last particle is gone.</summary>
    public EventList Stopped { get; } = new();
}
