using System.Collections;

/// <summary>Fills the sea with drifting debris when it is enabled, keeps spawning more, and removes its pieces when disabled.</summary>
public sealed class DebrisSpawner : Component
{
    private const float WarmUpSeconds = 200;

    public float density = 2;

    /// <summary>If true, the sea is filled once and nothing spawns later.</summary>
    public bool isStatic;

    public Direction direction;
    public List<DebrisTemplate> debris = [];
    public List<SpawnZone> spawnZones = [];

    private readonly List<NetDebris> pieces = [];
    private Routine? spawning;

    public enum Direction
    {
        LEFT = 0,
        RIGHT = 1,
        FORWARD = 2,
        BACKWARD = 3,
    }

    public static Vector3 DriftOf(Direction direction) =>
        direction switch
        {
            Direction.LEFT => -Vector3.UnitX,
            Direction.RIGHT => Vector3.UnitX,
            Direction.FORWARD => Vector3.UnitZ,
            _ => -Vector3.UnitZ,
        };

    /// <summary>Spawns one piece of a class at a random point in a zone of that class.</summary>
    public NetDebris SpawnDebris(DebrisType.ObjectClass objectClass)
    {
        var template = Get(objectClass);
        var zone = GetSpawn(objectClass);

        // A piece has no parent until it is caught.
        var piece = template.Template.Build<NetDebris>(
            null,
            copy =>
            {
                copy.type = template.type;
                copy.direction = direction;
                copy.Transform.Position = Vector3.Lerp(zone.min.Position, zone.max.Position, Chance.Value);
                copy.Transform.LocalRotation = Angles.Yaw(Chance.Next(0, 360));
            }
        );
        pieces.Add(piece);
        return piece;
    }

    /// <summary>A random template of a class.</summary>
    public DebrisTemplate Get(DebrisType.ObjectClass objectClass) =>
        debris.FindAll(template => template.type.objectClass == objectClass).RandomItem()!;

    /// <summary>A random zone of a class.</summary>
    public SpawnZone GetSpawn(DebrisType.ObjectClass objectClass) =>
        spawnZones.FindAll(zone => zone.objectClass == objectClass).RandomItem()!;

    protected override void OnEnabled()
    {
        for (var dt = 0f; dt < 1; dt += 0.02f / density)
        {
            foreach (var zone in spawnZones)
                SpawnDebris(zone.objectClass).FastForward(dt * WarmUpSeconds);
        }

        // Two games must not run at once; the net game itself counts as running only after its scene is enabled.
        RaftMinigameManager.EndMinigame();
        if (!isStatic)
            spawning = StartRoutine(SpawnBatches());
    }

    protected override void OnDisabled()
    {
        StopRoutine(spawning);
        foreach (var piece in pieces)
            Scenes.Destroy(piece.OrNull()?.Object);
        pieces.Clear();
    }

    private IEnumerator SpawnBatches()
    {
        while (true)
        {
            pieces.RemoveAll(static piece => !piece.IsAlive());
            foreach (var zone in spawnZones)
                SpawnDebris(zone.objectClass);
            yield return Wait.RealSeconds(Chance.Range(0.7f, 0.8f) / density);
        }
    }

    /// <summary>The line segment on which pieces of a class appear.</summary>
    public sealed class SpawnZone
    {
        public DebrisType.ObjectClass objectClass;
        public Transform min = null!;
        public Transform max = null!;
        public Color debugColor = Color.White;
    }
}
