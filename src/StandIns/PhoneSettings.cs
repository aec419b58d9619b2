#pragma warning disable CA1051 // The settings file names these fields.

using Driftrow.Engine.Resources;

namespace Driftrow.StandIns;

/// <summary>Settings of the simulated phone, loaded from the resource "StandIns/phone".</summary>
public sealed class PhoneSettings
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
        /// <summary>If false, the app sees no network and no test ad loads. The backend has separate settings.</summary>
        public bool isReachable = true;
    }

    public sealed class AdvertisingIdSettings
    {
        /// <summary>Simulates the phone's "limit ad tracking" setting.</summary>
        public bool limitsTracking;
        public string error = "";
        public float delaySeconds;
    }

    public sealed class IntegritySettings
    {
        /// <summary>Simulates a failed integrity check.</summary>
        public bool givesEmptyToken;
    }

    public sealed class RemoteValueSettings
    {
        public float delaySeconds;
        public bool fails;

        /// <summary>Fetches never complete.</summary>
        public bool isSilent;
    }

    public sealed class ConsentSettings
    {
        /// <summary>If not empty, consent requests fail with this error and no dialog is shown.</summary>
        public string error = "";

        /// <summary>Whether consent is granted when there is no view to show the dialog.</summary>
        public bool grantsWithoutDialog;
        public List<ConsentTemplate> templates = [];
    }

    public sealed class ConsentTemplate
    {
        public string id = "";
        public string name = "";
        public string purpose = "";
    }

    public sealed class DisplaySettings
    {
        public float diagonalInches = 6.5f;
    }

    /// <summary>Settings of a simulated service that the player signs in to.</summary>
    public class AccountSettings
    {
        public string playerName = "";
        public float delaySeconds;

        /// <summary>Sign-ins and requests fail with this error.</summary>
        public string error = "";

        /// <summary>Simulates a player who cancels every prompt; no dialog is shown.</summary>
        public bool playerCancels;
    }

    public sealed class GameServicesSettings : AccountSettings
    {
        /// <summary>If true, silent sign-in succeeds from the first start; otherwise only after a sign-in through the dialog.</summary>
        public bool signsInSilently = true;
        public List<AchievementDefinition> achievements = [];
    }

    public sealed class AchievementDefinition
    {
        public string id = "";
        public string name = "";
        public string description = "";
    }

    public sealed class AttributionSettings
    {
        public float delaySeconds;

        /// <summary>The media source of the install; empty for an organic install.</summary>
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

        /// <summary>The revenue per impression, in dollars.</summary>
        public double revenue;
    }
}
