/*
 * Carries the result of an advertising id fetch; strings left unset are empty.
 */
using Norvella.Privacy;

namespace Norvella.AdvertisingId;

public sealed class AdvertisingIdInfo
{
    public bool IsSupported { get; init; }

    public string Id { get; init; } = "";

    public ConsentStatus ConsentStatus { get; init; }

    public string ErrorMessage { get; init; } = "";
}
