using Driftrow.Engine.Json;

namespace Driftrow.StandIns.Events;

/// <summary>An event recorded by a simulated service.</summary>
/// <param name="Service">Such as "analytics", "attribution", "social" or "games".</param>
/// <param name="Values">The event's parameters, as a JSON object.</param>
public sealed record PhoneEvent(string Service, string Name, JsonNode Values)
{
    public override string ToString() => $"{Service} {Name} {Values}";
}
