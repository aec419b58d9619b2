/// <summary>A wave lifts the sea and the player, and fills every producer.</summary>
public sealed partial class WorldManager
{
    private const float WaveTime = 3;
    private const float SeaRise = 5;
    private const float PlayerRise = 3.2f;

    /// <summary>The maximum distance from the player at which tiles are searched for fish to land on.</summary>
    private const float MaxFishDistance = 22;

    private static readonly PerHost<EventList> tidalWave = new(static () => new EventList());

    private SimpleAnimation? wave;

    /// <summary>The current height of the wave, from 0 to 1.</summary>
    private float waveHeight;

    private Vector3 calmSeaPosition;

    /// <summary>Raised at the top of the wave.</summary>
    public static EventList onTidalWave => tidalWave.Value;

    public void DoTidalWave()
    {
        if (Player.instance is not { } player)
            return;
        if (waveHeight == 0)
            calmSeaPosition = Ocean.Position;
        // A wave that starts during another one takes over at its height.
        wave.OrNull()?.Stop();
        var startHeight = waveHeight;
        wave = SimpleAnimation.AnimateLinear(
            WaveTime,
            progress => SetWaveHeight(player, Math.Max(MathF.Sin(MathF.PI * progress), startHeight * (1 - progress))),
            () => offeredWave = false
        );
        this.After(
            WaveTime / 2,
            () =>
            {
                onTidalWave.Invoke();
                for (var distance = 0f; distance <= MaxFishDistance; distance += 2)
                    SplashFish(player.GroundPosition, distance);
            }
        );
    }

    private void SetWaveHeight(Player player, float height)
    {
        waveHeight = height;
        Ocean.Position = calmSeaPosition + (Vector3.UnitY * SeaRise * height);
        player.Lift(PlayerRise * height);
    }

    private void SplashFish(Vector3 around, float distance)
    {
        if (FindEmptyTileNear(around, distance) is not { } tile)
            return;
        var scatter = Chance.InsideUnitSphere() * 2;
        FXManager.MakeSplashFish(new Vector3(tile.Transform.Position.X + scatter.X, around.Y, tile.Transform.Position.Z + scatter.Z));
    }
}
