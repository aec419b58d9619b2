using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// A particle system of small meshes that move, spin and shrink, for puffs, splinters, confetti and splashes. It emits in bursts,
/// continuously, or both.
/// </summary>
public sealed class Particles : Renderer
{
    // A separate generator, so that effects don't change the game's sequence of random numbers.
    private readonly Random random = new(RenderScene.Current.NextSeed());
    private readonly List<Particle> particles = [];
    private float cycleTime;
    private float pendingEmission;
    private Vector3 lastPosition;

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

    /// <summary>Whether the effect is emitting or still has live particles.</summary>
    public bool IsPlaying { get; private set; }

    public bool IsEmitting { get; private set; }

    public int Count => particles.Count;

    public override Box LocalBounds
    {
        get
        {
            var extents = Vector3.One * (Radius + (Speed.To * Life.To) + Size.To + (MathF.Abs(Gravity) * Life.To * Life.To / 2));
            return new Box(-extents, extents);
        }
    }

    /// <summary>Starts a new emission cycle. Live particles are kept.</summary>
    public void Play()
    {
        IsEmitting = true;
        IsPlaying = true;
        cycleTime = 0;
        pendingEmission = 0;
        lastPosition = Transform.Position;
        Emit(Burst);
    }

    /// <summary>Stops emitting. The effect ends when its last particle expires.</summary>
    public void Stop() => IsEmitting = false;

    /// <summary>Removes all particles and stops immediately, without raising <see cref="Stopped"/>.</summary>
    public void Clear()
    {
        particles.Clear();
        IsEmitting = false;
        IsPlaying = false;
    }

    public void Emit(int count)
    {
        if (count > 0)
            IsPlaying = true;
        particles.EnsureCapacity(particles.Count + count);
        for (var i = 0; i < count; i++)
            particles.Add(CreateParticle());
    }

    public override void Draw(DrawList list, in Matrix4x4 pose, float blend)
    {
        foreach (var particle in particles)
            list.Add(Mesh, Material, particle.PoseAt(blend), particle.Color);
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysOnEnable)
            Play();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    protected internal override void OnFrame()
    {
        if (!IsPlaying)
            return;
        var delta = IgnoresGameTime ? Clock.UnscaledDelta : Clock.Delta;
        if (IsEmitting)
            EmitOverTime(delta);
        for (var i = particles.Count - 1; i >= 0; i--)
        {
            var moved = particles[i].Advanced(delta, Gravity, Drag);
            if (moved.Age < moved.Lifetime)
                particles[i] = moved;
            else
                particles.RemoveAt(i);
        }

        MarkGeometryChanged();
        if (!IsEmitting && particles.Count == 0)
            Finish();
    }

    private void EmitOverTime(float delta)
    {
        var position = Transform.Position;
        pendingEmission += (PerSecond * delta) + (PerUnitMoved * Vector3.Distance(position, lastPosition));
        lastPosition = position;
        Emit((int)pendingEmission);
        pendingEmission -= (int)pendingEmission;
        cycleTime += delta;
        if (cycleTime < Duration)
            return;
        cycleTime = 0;
        if (Loops)
            Emit(Burst);
        else
            Stop();
    }

    private void Finish()
    {
        IsPlaying = false;
        Stopped.Invoke();
        if (StopAction == ParticlesStopAction.Deactivate)
            Object.SetActive(false);
        else if (StopAction == ParticlesStopAction.Release)
            ObjectPool.Release(Object);
        else if (StopAction == ParticlesStopAction.Destroy)
            Scenes.Destroy(Object);
    }

    private Particle CreateParticle()
    {
        var (sin, cos) = MathF.SinCos(RandomBetween(0, MathF.Tau));
        var distance = Radius * MathF.Sqrt(random.NextSingle());
        var position = Transform.TransformPoint(new Vector3(cos * distance, 0, sin * distance));
        var heading = Transform.TransformDirection(RandomDirectionInCone(Vector3.Normalize(Direction)));
        return new Particle
        {
            Position = position,
            PreviousPosition = position,
            Velocity = heading * RandomBetween(Speed.From, Speed.To),
            Lifetime = RandomBetween(Life.From, Life.To),
            Size = RandomBetween(Size.From, Size.To),
            Color = Colors[random.Next(Colors.Count)],
            Axis = Vector3.Normalize(new Vector3(RandomBetween(-1, 1), RandomBetween(-1, 1), 0.3f)),
            Angle = RandomBetween(0, MathF.Tau),
            AngularSpeed = MaxSpin * Angles.ToRadians * RandomBetween(-1, 1),
        };
    }

    /// <summary>Returns a random direction within the emission cone around an axis.</summary>
    private Vector3 RandomDirectionInCone(Vector3 axis)
    {
        var height = RandomBetween(MathF.Cos(Spread * Angles.ToRadians), 1);
        var (sin, cos) = MathF.SinCos(RandomBetween(0, MathF.Tau));
        var side = MathF.Sqrt(1 - (height * height));
        return Vector3.Transform(new Vector3(cos * side, sin * side, height), Angles.LookRotation(axis, Vector3.UnitY));
    }

    private float RandomBetween(float from, float to) => from + ((to - from) * random.NextSingle());
}
