#pragma warning disable CA1051 // The settings file names these fields.

namespace Driftrow.StandIns;

public sealed partial class PhoneSettings
{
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
}
