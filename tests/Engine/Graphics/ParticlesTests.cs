/*
 * Checks the life of a particle effect on the app's clock, once as a burst from an ObjectPool and
 * once as an endless stream. Emitting and playing are separate: an effect stops emitting after its
 * duration or on Stop, but its particles live on. When the last one of the burst is gone, Stopped
 * is raised and the object goes back to its pool.
 */
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Graphics;

public sealed class ParticlesTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_burst_ends_with_its_event_and_goes_back_to_its_pool()
    {
        var ends = 0;
        var pool = new ObjectPool(
            new Template(
                "puff",
                () =>
                {
                    var item = new SceneObject("puff");
                    item.Add<Particles>(p =>
                    {
                        p.Burst = 12;
                        p.Duration = 0.2f;
                        p.Life = (0.5f, 0.6f);
                        p.StopAction = ParticlesStopAction.Release;
                        p.Stopped.AddPersistent(() => ends++);
                    });
                    return item;
                }
            )
        );
        var effect = pool.Take();
        var particles = effect.Get<Particles>()!;
        // The burst comes with Take itself, before any step.
        Assert.Equal(12, particles.Count);
        app.Run(0.3);
        // After 0.3 seconds the duration of 0.2 is over, but no particle has reached its shortest
        // life of 0.5.
        Assert.True(particles.IsPlaying && !particles.IsEmitting);
        app.Run(0.5);
        // At 0.8 seconds the longest life of 0.6 is over as well.
        Assert.Equal((1, false, 1), (ends, effect.IsActive, pool.IdleCount));

        Assert.Same(effect, pool.Take());
        Assert.Equal(12, particles.Count);
    }

    [Fact]
    public void A_stream_keeps_its_pace_until_it_is_stopped()
    {
        var particles = new SceneObject("smoke").Add<Particles>(p =>
        {
            p.PerSecond = 20;
            p.Loops = true;
            // Lives of 10 seconds outlast the test, so the count changes by emission alone: 2.1 *
            // 20 = 42 at most.
            p.Life = (10, 10);
        });
        app.Run(2.1);
        Assert.InRange(particles.Count, 38, 42);
        particles.Stop();
        var count = particles.Count;
        app.Run(1);
        Assert.Equal(count, particles.Count);
    }
}
