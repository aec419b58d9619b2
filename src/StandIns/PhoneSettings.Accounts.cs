#pragma warning disable CA1051 // The settings file names these fields.

namespace Driftrow.StandIns;

public sealed partial class PhoneSettings
{
    public sealed class DisplaySettings
    {
        public float diagonalInches = 6.5f;
    }

    /// <summary>A service at which the player has an account.</summary>
    public class AccountSettings
    {
        public string playerName = "";
        public float delaySeconds;

        /// <summary>Sign-ins and requests fail with this error.</summary>
        public string error = "";

        /// <summary>The player cancels whatever the service would ask, without a dialog.</summary>
        public bool playerCancels;
    }

    public sealed class GameServicesSettings : AccountSettings
    {
        /// <summary>The silent sign-in succeeds from the first start on; otherwise only after the player has signed in by the dialog.</summary>
        public bool signsInSilently = true;
        public List<AchievementDefinition> achievements = [];
    }

    public sealed class AchievementDefinition
    {
        public string id = "";
        public string name = "";
        public string description = "";
    }
}
