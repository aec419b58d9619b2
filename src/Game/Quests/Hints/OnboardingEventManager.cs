using System.Collections;
using System.Globalization;

/// <summary>Shows one-time hints in the player's thought bubble.</summary>
public sealed class OnboardingEventManager : Component
{
    public List<OnboardingEvent> events = [];

    public static OnboardingEventManager? instance => SceneSingleton<OnboardingEventManager>.Find();

    /// <summary>Shows a hint unless it was shown before. While the raft is not visible, does nothing and leaves the hint unused.</summary>
    /// <param name="id">The hint's id; an unknown id shows nothing.</param>
    /// <param name="name">The value for the name placeholders.</param>
    /// <param name="number">The value for the number placeholder.</param>
    public static void BeginEvent(string id, string name, float number)
    {
        if (HasShownEvent(id) || !HintVisibility.IsRaftVisible)
            return;
        if (instance is not { } manager || manager.events.Find(entry => entry.id == id) is not { } hint)
            return;
        hint.Begin(manager, new OnboardingEvent.Context { name = name, number = number });
        SetEventShown(id);
    }

    public static bool HasShownEvent(string id) => Preferences.GetInt("onboarding-" + id) == 1;

    public static void SetEventShown(string id) => Preferences.SetInt("onboarding-" + id, 1);

    protected override void OnEnabled() => PrestigeManager.onPrestige.Add(StopAllRoutines);

    protected override void OnDisabled() => PrestigeManager.onPrestige.Remove(StopAllRoutines);

    public sealed class OnboardingEvent
    {
        /// <summary>Seconds for which a line is shown.</summary>
        private const float LineTime = 5;

        /// <summary>A line that is covered sooner than this is shown again.</summary>
        private const float ReadingTime = 3;

        public string id = "";

        /// <summary>The lines to show; they may contain placeholders that <see cref="Context"/> fills in.</summary>
        public List<string> thoughts = [];

        internal void Begin(Component owner, Context context)
        {
            if (thoughts.Count == 0 || Player.instance?.thoughts.OrNull() is not { } bubble)
                return;
            var lines = thoughts.ConvertAll(context.Apply);
            bubble.ShowIfNotSeen(id, lines[0], force: true, LineTime, CharacterDialog.DialogType.THOUGHT);
            owner.StartRoutine(Continue(bubble, lines));
        }

        /// <summary>Shows the lines after the first, which is already showing. Pauses while the raft is not visible.</summary>
        private static IEnumerator Continue(CharacterDialog bubble, List<string> lines)
        {
            for (var index = 0; ; )
            {
                var shownAt = Clock.Realtime;
                yield return Wait.Until(() => !HintVisibility.IsRaftVisible || Clock.Realtime >= shownAt + ReadingTime);
                if (Clock.Realtime >= shownAt + ReadingTime)
                {
                    if (++index == lines.Count)
                        yield break;
                    yield return Wait.Until(() => Clock.Realtime >= shownAt + LineTime + 1);
                }

                while (!HintVisibility.IsRaftVisible)
                    yield return null;
                bubble.Show(lines[index], force: true, LineTime, CharacterDialog.DialogType.THOUGHT);
            }
        }

        public sealed class Context
        {
            public string name = "";
            public float number;

            /// <summary>Replaces the name and number placeholders in a line.</summary>
            internal string Apply(string line) =>
                line.Replace("<name>", name)
                    .Replace("<lname>", name.ToLowerInvariant())
                    .Replace("<uname>", name.ToUpperInvariant())
                    .Replace("<number>", number.ToString(CultureInfo.InvariantCulture));
        }
    }
}
