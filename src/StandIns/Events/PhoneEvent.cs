using Driftrow.Engine.Json;

namespace Driftrow.StandIns.Events;

/// <summary>Something that a service recorded.</summary>
/// <param name="Service">Such as "analytics", "attribution", "social" or "games".</param>
/// <param name="Values">Its parameters, as a JSON object.</param>
public sealed record PhoneEvent(string Service, string Name, JsonNode Values)
{
    public override string ToString() => $"{Service} {Name} {Values}";
}
