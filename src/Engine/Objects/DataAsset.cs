using Driftrow.Engine.Json;

namespace Driftrow.Engine;

/// <summary>Data that comes with the game and is shared by whoever uses it.</summary>
public abstract class DataAsset : EngineObject
{
    /// <summary>A copy that can be changed without changing this one.</summary>
    public DataAsset Copy() => (DataAsset)RecordJson.FromNode(RecordJson.ToNode(this)!, GetType());
}
