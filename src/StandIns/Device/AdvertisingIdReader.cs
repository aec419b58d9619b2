/*
 * Offers the same id in two ways: GetAdvertisingIdInfo returns it at once and throws if the
 * settings contain an error, while FetchAdvertisingIdInfo replies after a delay and passes the
 * error on. Both replace the stored id with ZeroId when tracking is limited.
 */
using Driftrow.Engine.Native;

namespace Driftrow.StandIns.Device;

/// <summary>Provides the phone's advertising id, which is generated once per installation.</summary>
public sealed class AdvertisingIdReader
{
    // The id reported when the player limits ad tracking.
    private const string ZeroId = "00000000-0000-0000-0000-000000000000";

    private readonly Phone phone;
    private readonly PhoneStorage storage;

    internal AdvertisingIdReader(Phone phone, PhoneStorage storage)
    {
        this.phone = phone;
        this.storage = storage;
    }

    /// <summary>Returns the advertising id synchronously.</summary>
    public AdvertisingIdInfo GetAdvertisingIdInfo(Activity activity) =>
        phone.Settings.advertisingId is { error.Length: > 0 } failing
            ? throw new InvalidOperationException(failing.error)
            : new AdvertisingIdInfo(phone.Settings.advertisingId.limitsTracking ? ZeroId : storage.AdvertisingId);

    /// <summary>
    /// Never throws for a configured error: the listener gets the tracking flag, the id and the
    /// error text together, so it has to check the last argument.
    /// </summary>
    public void FetchAdvertisingIdInfo(NativeListener listener)
    {
        var settings = phone.Settings.advertisingId;
        NativeReply.After(
            settings.delaySeconds,
            () =>
                listener.InvokeCallback(
                    "AdvertisingIdInfoReceived",
                    settings.limitsTracking,
                    settings.limitsTracking ? ZeroId : storage.AdvertisingId,
                    settings.error
                )
        );
    }
}
