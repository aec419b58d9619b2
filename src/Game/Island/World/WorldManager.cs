/// <summary>Handles world-wide logic: finding edge and empty tiles, clicks on buildings, and the tidal wave.</summary>
public sealed class WorldManager : Component
{
    private const float MaxRayDistance = 100;

    /// <summary>The maximum pointer movement for a click, as a fraction of the window height. More than this counts as steering.</summary>
    private const float ClickTolerance = 0.015f;
    private const float WaveTime = 3;
    private const float SeaRise = 5;
    private const float PlayerRise = 3.2f;

    /// <summary>The maximum distance from the player at which tiles are searched for fish to land on.</summary>
    private const float MaxFishDistance = 22;

    private static readonly int worldMask = Layers.Mask("World");
    private static readonly PerHost<EventList> tidalWave = new(static () => new EventList());

    public Transform Ocean = null!;

    public bool offeredWave;
    public bool canDoTidalWave = true;

    private BaseWorldSegment? clickSegment;
    private Vector2 pressPosition;
    private SimpleAnimation? wave;

    /// <summary>The current height of the wave, from 0 to 1.</summary>
    private float waveHeight;

    private Vector3 calmSeaPosition;

    public static WorldManager? instance => SceneSingleton<WorldManager>.Current;

    /// <summary>Raised at the top of the wave.</summary>
    public static EventList onTidalWave => tidalWave.Value;

    /// <summary>The owned tiles with water on at least one side.</summary>
    public List<BaseWorldSegment> FindEdgeTiles()
    {
        EngineLog.Info($"checking {BaseWorldSegment.objects.Count} for edge tiles");
        return BaseWorldSegment.objects.FindAll(static tile => tile.isOwned && tile.IsAtEdge());
    }

    /// <summary>The nearest owned tile without a building that is more than <paramref name="minDistance"/> away.</summary>
    public BaseWorldSegment? FindEmptyTileNear(Vector3 position, float minDistance)
    {
        var best = default(BaseWorldSegment);
        var bestDistance = float.MaxValue;
        foreach (var tile in BaseWorldSegment.objects)
        {
            if (!tile.isOwned)
                continue;
            var distance = Vector3.Distance(tile.Transform.Position, position);
            if (distance <= minDistance || distance >= bestDistance || tile.hasBuilding)
                continue;
            best = tile;
            bestDistance = distance;
        }

        return best;
    }

    /// <summary>The tile under the pointer, if it can be clicked there.</summary>
    public BaseWorldSegment? FindClickSegment()
    {
        if (Camera.Main is not { } camera)
            return null;
        foreach (var hit in PhysicsRay.All(camera.ScreenToRay(Pointer.Position), MaxRayDistance, worldMask))
        {
            if (hit.Object.Tag == "Clickable")
                return hit.Object.GetInParents<BaseWorldSegment>();
        }

        return null;
    }

    public void SetTidalWaveActive(bool active) => canDoTidalWave = active;

    /// <summary>Starts a wave that lifts the sea and the player, and fills every producer.</summary>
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

    protected override void OnCreated() => SceneSingleton<WorldManager>.Current = this;

    /// <summary>Raises the first <see cref="BaseWorldSegment.onWorldChanged"/> after every tile has loaded its saved state.</summary>
    protected override void OnStarted() =>
        this.After(
            0,
            static () =>
            {
                EngineLog.Info("onWorldChangedINIT");
                BaseWorldSegment.onWorldChanged.Invoke();
            }
        );

    protected override void OnFrame() => HandleClicks();

    /// <summary>Opens the menu of a clicked building, wherever the player stands.</summary>
    private void HandleClicks()
    {
        if (GameManager.isMinigameActive || UIMinimap.instance is { isVisible: true })
            return;
        if (Pointer.WentDown && !GameUtil.IsPointerOverUi())
        {
            clickSegment = FindClickSegment();
            pressPosition = Pointer.Position;
        }
        if (!Pointer.WentUp)
            return;
        var pressed = clickSegment.OrNull();
        clickSegment = null;
        var isStill = Vector2.Distance(pressPosition, Pointer.Position) <= Host.Current.Platform.Window.Size.Y * ClickTolerance;
        // The press may have opened the offer of a loot animal in front of the hut.
        if (pressed == null || !isStill || Pointer.WasCancelled || GameUtil.IsPointerOverUi())
            return;
        if (FindClickSegment() == pressed)
            pressed.onClick.Invoke();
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
