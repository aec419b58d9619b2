/*
 * Drives the track demo frame by frame: while running, it moves the character, collects a coin,
 * drops old pieces, and then either extends the endless track or checks for the finish. Restart
 * resets this state and has to come before any movement, since it also builds the track that
 * CenterAt reads. Builder and Score must be set before OnStarted, which calls Restart. After the
 * finish, frames do nothing until the next Restart.
 */
using Driftrow.Content.Models.Animals;

namespace Driftrow.Content.Kits.Track;

/// <summary>The character of the track demo. Runs while the pointer is held, steers towards the pointer, and collects coins.</summary>
internal sealed class TrackRunner : Component
{
    private const float Speed = 8;
    private const float MaxLaneOffset = 1.4f;
    private const float PickUpDistance = 0.9f;

    /// <summary>The length of endless track that is kept ahead of and behind the runner.</summary>
    private const float DistanceAhead = 90,
        DistanceBehind = 30;

    /// <summary>
    /// Not reset by Restart, so that each new run gets a different track.
    /// </summary>
    private int seed;
    private int coins;
    private float laneOffset;
    private bool isEndless;
    private bool hasArrived;

    public BoardwalkBuilder Builder { get; set; } = null!;

    public Label Score { get; set; } = null!;

    /// <summary>Restarts on a new track, built with the next seed.</summary>
    public void Restart(bool endless)
    {
        isEndless = endless;
        hasArrived = false;
        coins = 0;
        laneOffset = 0;
        Score.Text = "0";
        // The old track has to go before the new one is built, and the new one has to exist before
        // CenterAt is asked for the starting position.
        Builder.ClearTrack();
        if (endless)
            Extend();
        else
            Builder.BuildTrack(new() { numSegments = 6, seed = ++seed });

        Transform.Position = new Vector3(Builder.CenterAt(3), 0, 3);
        Transform.Rotation = Angles.Yaw(170);
        CameraFollow.instance!.RefreshInstant(Transform.Position);
    }

    protected override void OnStarted() => Restart(endless: false);

    protected override void OnFrame()
    {
        if (hasArrived)
            return;

        // A press on a button must not make the character run.
        var isRunning = Pointer.IsHeld && !UiInput.IsPointerOver;
        Get<Animator>()!.Play(isRunning ? AnimalStates.Walk : AnimalStates.Idle);
        if (!isRunning)
            return;

        Run();
        CollectCoins();
        Builder.RemoveBefore(Transform.Position.Z - DistanceBehind);
        if (isEndless)
            Extend();
        else if (Transform.Position.Z >= Builder.trackEndPosition.Z + 4.4f)
            Arrive();
    }

    private void Run()
    {
        var window = Host.Current.Platform.Window.Size;
        // Dividing by the window's height makes steering independent of its resolution. In a
        // window 1080 high, 63 to the side of the centre gives lane 0.7, and 126 or more gives the
        // limit of 1.4.
        var targetLane = Math.Clamp((Pointer.Position.X - (window.X / 2)) / window.Y * 12, -MaxLaneOffset, MaxLaneOffset);
        // The cap at 1 keeps a long frame, above 1/9 of a second, from overshooting the target
        // lane.
        laneOffset = float.Lerp(laneOffset, targetLane, Math.Min(1, 9 * Clock.Delta));

        var z = Transform.Position.Z + (Speed * Clock.Delta);
        var next = new Vector3(Builder.CenterAt(z) + laneOffset, 0, z);
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angles.LookRotation(next - Transform.Position, Vector3.UnitY), 0.5f);
        Transform.Position = next;
    }

    private void CollectCoins()
    {
        // Height is ignored, because the coins float and bob while the runner stays at 0. At most
        // one coin is collected per frame.
        var reached = Builder.Coins.Find(coin => Vector3.Distance(coin.Position with { Y = 0 }, Transform.Position) < PickUpDistance);
        if (reached == null)
            return;

        FXManager.MakeFloatingText("+1", reached.Position + (Vector3.UnitY * 2));
        // Uses the count before this coin, so the clips cycle from 1 to 4 and the fifth coin plays
        // clip 1 again.
        SoundManager.PlayClip($"coin-count-{1 + (coins % 4)}");
        Engine.Scenes.Destroy(reached.Object);
        Score.Text = $"{++coins}";
    }

    /// <summary>Extends the endless track. Each chunk gets its own seed, or all chunks would be identical.</summary>
    private void Extend()
    {
        // The null check comes first because builtTrack may be empty then. Otherwise the track is
        // kept 120 long from its oldest piece, which RemoveBefore holds about 30 behind the
        // runner.
        while (
            Builder.lastBuiltSegment == null
            || Builder.trackEndPosition.Z < Builder.builtTrack[0].Transform.Position.Z + DistanceBehind + DistanceAhead
        )
        {
            Builder.BuildEndlessTrack(new() { numSegments = 2, seed = seed += 7919 });
        }
    }

    private void Arrive()
    {
        // Stops OnFrame from replacing the victory animation with Idle.
        hasArrived = true;
        Transform.Rotation = Angles.Yaw(180);
        Get<Animator>()!.Play(AnimalStates.Victory);
        KitScene.Celebrate(Transform.Position + Vector3.UnitY);
    }
}
