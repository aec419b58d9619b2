#pragma warning disable CA1051 // The settings file names these fields.

using Driftrow.Engine.Resources;

namespace Driftrow.StandIns;

/// <summary>The settings file of the acted-out phone, "StandIns/phone" among the resources.</summary>
public sealed partial class PhoneSettings
{
    public NetworkSettings network = new();
    public AdvertisingIdSettings advertisingId = new();
    public IntegritySettings integrity = new();
    public RemoteValueSettings remoteValues = new();
    public ConsentSettings consent = new();
    public DisplaySettings display = new();
    public GameServicesSettings gameServices = new();
    public AccountSettings socialNetwork = new();
    public AttributionSettings attribution = new();
    public AdSettings ads = new();

    public static PhoneSettings Load() => ResourceStore.Record<PhoneSettings>("StandIns/phone") ?? new PhoneSettings();

    public sealed class NetworkSettings
    {
        /// <summary>When off, the app is told that there is no network, and no test ad loads. The backend has its own switches.</summary>
        public bool isReachable = true;
    }

    public sealed class AdvertisingIdSettings
    {
        /// <summary>The player asked the phone to limit ad tracking.</summary>
        public bool limitsTracking;
        public string error = "";
        public float delaySeconds;
    }

    public sealed class IntegritySettings
    {
        /// <summary>The phone cannot vouch for itself.</summary>
        public bool givesEmptyToken;
    }

    public sealed class RemoteValueSettings
    {
        public float delaySeconds;
        public bool fails;

        /// <summary>Fetches are never answered.</summary>
        public bool isSilent;
    }

    public sealed class ConsentSettings
    {
        /// <summary>The platform answers with this error instead of asking.</summary>
        public string error = "";

        /// <summary>What is answered where no dialog can be shown.</summary>
        public bool grantsWithoutDialog;
        public List<ConsentTemplate> templates = [];
    }

    public sealed class ConsentTemplate
    {
        public string id = "";
        public string name = "";
        public string purpose = "";
    }

    public sealed class AttributionSettings
    {
        public float delaySeconds;

        /// <summary>The advertisement that brought the player; empty when they came by themselves.</summary>
        public string mediaSource = "";
        public string campaign = "";
        public string error = "";
    }

    public sealed class AdSettings
    {
        /// <summary>How long the mediation takes to start.</summary>
        public float startSeconds;
        public AdFormatSettings banner = new();
        public AdFormatSettings interstitial = new();
        public AdFormatSettings rewarded = new();
        public AdFormatSettings appOpen = new();
    }

    public sealed class AdFormatSettings
    {
        public float loadSeconds;

        /// <summary>Whether there is an ad to load.</summary>
        public bool fills = true;

        /// <summary>Dollars for one impression.</summary>
        public double revenue;
    }
}
