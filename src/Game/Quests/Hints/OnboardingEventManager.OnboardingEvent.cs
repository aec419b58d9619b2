/*
 * Shows an onboarding event's lines one after another in the player's thought bubble: Begin fills
 * their placeholders from a Context, shows the first line under the event's id and puts the others
 * on timers.
 */
using System.Globalization;

public sealed partial class OnboardingEventManager
{
    public sealed class OnboardingEvent
    {
        /// <summary>Seconds for which a line is shown.</summary>
        private const float LineTime = 5;

        public string id = "";

        /// <summary>Lines that may hold placeholders for the context.</summary>
        public List<string> thoughts = [];

        internal void Begin(Context context)
        {
            if (thoughts.Count == 0 || Player.instance?.thoughts.OrNull() is not { } bubble) return;
            var lines = thoughts.ConvertAll(context.Apply);
            bubble.ShowIfNotSeen(id, lines[0], force: true, LineTime, CharacterDialog.DialogType.THOUGHT);
            for (var i = 1; i < lines.Count; i++)
            {
                // Each callback needs its own copy: a captured i would have reached lines.Count by
                // the time the callback runs.
                var line = lines[i];
                // Starts are six seconds apart, at 6, 12 and so on, leaving a one-second gap after
                // each five-second line.
                bubble.After((LineTime + 1) * i, () => bubble.Show(line, force: true, LineTime, CharacterDialog.DialogType.THOUGHT));
            }
        }

        public sealed class Context
        {
            public string name = "";
            public float number;

            /// <summary>Puts name and number into a line.</summary>
            internal string Apply(string line) => line
                .Replace("<name>", name)
                .Replace("<lname>", name.ToLowerInvariant())
                .Replace("<uname>", name.ToUpperInvariant())
                .Replace("<number>", number.ToString(CultureInfo.InvariantCulture));
        }
    }
}
