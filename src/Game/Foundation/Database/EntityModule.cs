/// <summary>A part of an entity with state of its own.</summary>
public abstract class EntityModule : Component, ISaveLoad, IJsonSerializable
{
    public Entity? owner { get; private set; }

    public virtual void Initialize(Entity entity) => owner = entity;

    public virtual JsonNode SerializeJSON() => JsonNode.NewObject();

    public virtual void DeserializeJSON(JsonNode node) { }

    public virtual void Save() { }

    public virtual void Load() { }
}
