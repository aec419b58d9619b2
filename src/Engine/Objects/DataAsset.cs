using Driftrow.Engine.Json;

namespace Driftrow.Engine;

/// <summary>A data object that ships with the game; all users share one instance.</summary>
public abstract class DataAsset : EngineObject
{
    /// <summary>A copy that can be changed without changing this one.</summary>
    public DataAsset Copy() => (DataAsset)RecordJson.FromNode(RecordJson.ToNode(this)!, GetType());
}
