using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Walking;

namespace Driftrow.Tests.Quests;

/// <summary>Somebody who knows nothing of the game: walks by keys to where the tutorial points, and presses what it shows.</summary>
internal sealed class Pupil(HeadlessApp app)
{
    private const float Near = 0.3f;

    /// <summary>How far ahead they look.</summary>
    private const float Sight = 1.2f;

    private static readonly string[] wanted = ["GET FREE LOOT", "Hire", "Upgrade", "Welcome aboard!", "Later"];

    private readonly HashSet<Key> held = [];
    private WalkAgent? eyes;

    public static string Step => FTUEManager.instance!.onBoardingEvents[FTUEManager.currentOnboardingSection].eventName;

    /// <summary>Plays until a step is the current one, and answers whether it came.</summary>
    public bool PlayTo(string step, double atMost = 240) => Play(() => Step == step, atMost);

    public bool Play(Func<bool> isDone, double atMost = 240)
    {
        for (var end = Clock.Realtime + atMost; !isDone() && Clock.Realtime < end; )
        {
            Hold(
                Player.instance is { isFrozen: false } player && FTUEManager.instance?.Target is { } target
                    ? Towards(target.Position, player)
                    : []
            );
            app.Step();
            if (Clock.Frame % 15 == 0)
                Press();
        }

        Hold([]);
        return isDone();
    }

    /// <summary>The eyes go ahead round all obstacles, and the feet follow them.</summary>
    private List<Key> Towards(Vector3 target, Player player)
    {
        eyes ??= new SceneObject("Eyes").Add<WalkAgent>();
        var place = player.Transform.Position;
        var ahead = Vector3.Distance(eyes.Transform.Position, place);
        if (ahead > 2 * Sight)
            eyes.Warp(place);
        eyes.Speed = ahead < Sight ? 8 : 0;
        eyes.SetDestination(target);
        var way = eyes.Transform.Position - place;
        List<Key> keys = [];
        if (MathF.Abs(way.X) > Near)
            keys.Add(way.X > 0 ? Key.Right : Key.Left);
        if (MathF.Abs(way.Z) > Near)
            keys.Add(way.Z > 0 ? Key.Up : Key.Down);
        return keys;
    }

    private void Hold(List<Key> keys)
    {
        foreach (var key in held.Except(keys).ToList())
            app.KeyUp(key);
        foreach (var key in keys.Except(held).ToList())
            app.KeyDown(key);
        held.Clear();
        held.UnionWith(keys);
    }

    private void Press()
    {
        foreach (var text in wanted)
        {
            try
            {
                app.ClickOn(text);
                return;
            }
            catch (InvalidOperationException)
            {
                // It is not there, or not for sale yet.
            }
        }
    }
}
