namespace KyrraSDK.PiggyBank;

/// <summary>A model made of shards that fly apart, spin and shrink as a weight grows.</summary>
public sealed class ShardedMesh : Component
{
    private readonly List<(Transform Part, Vector3 Home, Vector3 Flight, Vector3 Spin)> shards = [];

    /// <summary>The progress of the explosion, from 0 (intact) to 100 (all shards gone).</summary>
    public float Weight
    {
        get;
        set
        {
            field = value;
            var t = Math.Clamp(value / 100, 0, 1);
            foreach (var (part, home, displacement, spin) in shards)
            {
                part.LocalPosition = home + (displacement * t);
                part.LocalAngles = spin * t;
                part.LocalScale = new Vector3(1 - MathF.Pow(t, 6));
            }
        }
    }

    /// <param name="displacement">The shard's displacement at full weight.</param>
    /// <param name="spin">The shard's rotation at full weight, in degrees.</param>
    public void AddShard(Transform part, Vector3 displacement, Vector3 spin) => shards.Add((part, part.LocalPosition, displacement, spin));
}
