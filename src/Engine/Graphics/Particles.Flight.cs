/*
 * Emits particles and carries them through their lives. Play resets the cycle and emits a burst;
 * after that OnFrame streams new particles, advances the live ones and drops the expired. Once
 * emission has stopped and the list is empty, it calls End, which raises Stopped and applies
 * StopAction.
 */
using System.Numerics;

namespace Driftrow.Engine.Graphics;

public sealed partial class Particles
{
    // A separate generator, so that effects don't change the game's sequence of random numbers.
    private readonly Random random = new(RenderScene.Current.NextSeed());
    private readonly List<Particle> flying = [];
    private float playedFor;
    /// <summary>
    /// The fraction of a particle left over from earlier frames, below 1 after each Stream.
    /// </summary>
    private float owed;
    private Vector3 lastPlace;

    /// <summary>Whether the effect is emitting or still has live particles.</summary>
    public bool IsPlaying { get; private set; }

    public bool IsEmitting { get; private set; }

    public int Count => flying.Count;

    public override Box LocalBounds
    {
        get
        {
            // Adds up the farthest spawn point, flight, size and fall. With Radius 0, Speed.To 2,
            // Life.To 0.7, Size.To 0.2 and Gravity 4, that is 1.4 + 0.2 + 0.98 = 2.58.
            var reach = Vector3.One * (Radius + (Speed.To * Life.To) + Size.To + (MathF.Abs(Gravity) * Life.To * Life.To / 2));
            return new Box(-reach, reach);
        }
    }

    /// <summary>Starts a new emission cycle. Live particles are kept.</summary>
    public void Play()
    {
        IsEmitting = true;
        IsPlaying = true;
        playedFor = 0;
        owed = 0;
        // Without this, movement since the last cycle would count as distance and emit extra
        // particles.
        lastPlace = Transform.Position;
        Emit(Burst);
    }

    /// <summary>Stops emitting. The effect ends when its last particle expires.</summary>
    public void Stop() => IsEmitting = false;

    /// <summary>Removes all particles and stops immediately, without raising <see cref="Stopped"/>.</summary>
    public void Clear()
    {
        flying.Clear();
        IsEmitting = false;
        IsPlaying = false;
    }

    public void Emit(int count)
    {
        // Lets OnFrame advance particles emitted without Play; IsEmitting is left as it is.
        if (count > 0)
            IsPlaying = true;
        flying.EnsureCapacity(flying.Count + count);
        for (var i = 0; i < count; i++)
            flying.Add(Begin());
    }

    public override void Draw(DrawList list, in Matrix4x4 pose, float blend)
    {
        // The pose goes unused because Begin places particles in world space, so they don't follow
        // the object afterwards.
        foreach (var particle in flying)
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
            Stream(delta);
        // Runs backwards, so that RemoveAt shifts only particles already handled.
        for (var i = flying.Count - 1; i >= 0; i--)
        {
            var moved = flying[i].After(delta, Gravity, Drag);
            if (moved.Age < moved.Life)
                flying[i] = moved;
            else
                flying.RemoveAt(i);
        }

        NoteNewShape();
        if (!IsEmitting && flying.Count == 0)
            End();
    }

    private void Stream(float delta)
    {
        var place = Transform.Position;
        // At 20 per second and a delta of 0.016, each frame adds 0.32; the fourth reaches 1.28,
        // emits one particle and keeps 0.28.
        owed += (PerSecond * delta) + (PerUnit * Vector3.Distance(place, lastPlace));
        lastPlace = place;
        Emit((int)owed);
        owed -= (int)owed;
        playedFor += delta;
        if (playedFor < Duration)
            return;
        playedFor = 0;
        if (Loops)
            Emit(Burst);
        else
            Stop();
    }

    private void End()
    {
        // Cleared before Stopped is raised, so that a Play called by a handler isn't undone here.
        IsPlaying = false;
        Stopped.Invoke();
        if (StopAction == ParticlesStopAction.SwitchOff)
            Object.SetActive(false);
        else if (StopAction == ParticlesStopAction.Release)
            ObjectPool.Release(Object);
        else if (StopAction == ParticlesStopAction.Destroy)
            Scenes.Destroy(Object);
    }

    private Particle Begin()
    {
        var (sin, cos) = MathF.SinCos(Between(0, MathF.Tau));
        // The square root spreads particles evenly over the disc's area: a quarter of them land
        // within half the radius, which holds a quarter of the area.
        var away = Radius * MathF.Sqrt(random.NextSingle());
        var place = Transform.TransformPoint(new Vector3(cos * away, 0, sin * away));
        var heading = Transform.TransformDirection(Stray(Vector3.Normalize(Direction)));
        // Equal positions keep the first draw from blending in from the origin, and the fixed 0.3
        // keeps Axis from having zero length before it is normalized.
        return new Particle
        {
            Position = place,
            PreviousPosition = place,
            Velocity = heading * Between(Speed.From, Speed.To),
            Life = Between(Life.From, Life.To),
            Size = Between(Size.From, Size.To),
            Color = Colors[random.Next(Colors.Count)],
            Axis = Vector3.Normalize(new Vector3(Between(-1, 1), Between(-1, 1), 0.3f)),
            Angle = Between(0, MathF.Tau),
            AngularSpeed = Tumble * Angles.ToRadians * Between(-1, 1),
        };
    }

    /// <summary>Returns a random direction within the emission cone around an axis.</summary>
    private Vector3 Stray(Vector3 middle)
    {
        // An even choice of height covers the cone's cap evenly. A Spread of 60 gives heights from
        // 0.5 to 1, and 180 gives -1 to 1, the whole sphere.
        var height = Between(MathF.Cos(Spread * Angles.ToRadians), 1);
        var (sin, cos) = MathF.SinCos(Between(0, MathF.Tau));
        var side = MathF.Sqrt(1 - (height * height));
        // The direction is built around the z axis, then turned towards the middle.
        return Vector3.Transform(new Vector3(cos * side, sin * side, height), Angles.LookRotation(middle, Vector3.UnitY));
    }

    private float Between(float from, float to) => from + ((to - from) * random.NextSingle());
}
