/*
 * Builds a tester page around the remote config service. FillContent creates the value list, the
 * fetch button and, if there are enabled overrides, a toggle for them. The list is redrawn by
 * ShowValues, both after a fetch from this page and whenever the service reports an update.
 */
using Driftrow.Engine;
using Driftrow.Engine.Ui;
using Norvella.TesterGUI;

namespace Norvella.Firebase;

/// <summary>The tester page that lists the current remote values and can fetch them again.</summary>
public sealed class FirebaseRemoteConfigFoldout : ITesterGUIFoldout
{
    /// <summary>
    /// Set by FillContent before any button or event can reach Fetch or ShowValues, which rely on
    /// it being non-null.
    /// </summary>
    private IElementFactory? list;

    public string Name => "Firebase Remote Config";

    private static FirebaseRemoteConfigConfigNode Settings =>
        Core.Config.GetConfigNode<FirebaseRemoteConfigConfigNode>(FirebaseRemoteConfigConfigNode.ConfigKey);

    public void FillContent(IElementFactory factory)
    {
        if (Core.GetService<IFirebaseRemoteConfigService>() is not { } service)
        {
            factory.AddLabel("Firebase remote config service not available.");
            return;
        }

        list = factory.AddSubFactory("Remote Values");
        list.AddLabel("No values received (Please fetch).");
        service.RemoteConfigUpdated += OnUpdated;
        // The service can outlive the page, so without this removal it would keep calling into
        // destroyed elements.
        factory.Destroyed += () => service.RemoteConfigUpdated -= OnUpdated;
        factory.AddButton("Fetch Remote Config", () => Fetch(service));
        if (Settings.overrideValues.Any(o => o.Enabled))
            AddOverrides(factory);

        // The changed keys are ignored, because ShowValues redraws the whole list.
        void OnUpdated(IReadOnlyDictionary<string, string> values, IReadOnlyList<string> changedKeys) => ShowValues(values);
    }

    /// <summary>
    /// Marks values that have local overrides. While overrides are in use, a key with one enabled
    /// and one disabled entry gets " [Override] [Override Available]". While they are off, the same
    /// key gets only " [Override Available]", and a key without entries gets no suffix.
    /// </summary>
    private static string GetOverrideSuffix(string key)
    {
        var overrides = Settings.overrideValues.Where(o => o.key == key).ToList();
        if (!Settings.UseOverrideValues)
            return overrides.Count > 0 ? " [Override Available]" : "";
        return (overrides.Exists(o => o.enabled) ? " [Override]" : "") + (overrides.Exists(o => !o.enabled) ? " [Override Available]" : "");
    }

    private static void AddOverrides(IElementFactory factory)
    {
        var enabled = Settings.overrideValues.Where(o => o.Enabled).ToList();
        // Declared before the toggle because the toggle's callback shows this button, which is
        // created only afterwards. It stays null until then, hence the null check in the callback.
        Button? restart = null;
        factory.AddToggle(
            $"Use {enabled.Count} overrides",
            Settings.UseOverrideValues,
            use =>
            {
                Settings.UseOverrideValues = use;
                restart?.Object.SetActive(true);
            }
        );
        restart = factory.AddButton("Restart App to apply changes", App.Quit).Hidden();
        if (!Settings.UseOverrideValues)
        {
            // UseOverrideValues needs both the config field and the flag stored on this
            // installation. If the field is true here, only the flag is missing and the toggle can
            // set it; if the field is false, the toggle has no effect.
            factory.AddLabel(
                Settings.useOverrideValues ? "Use the toggle to enable overrides for this install." : "Overrides are disabled globally."
            );
            return;
        }

        factory.AddLabel("Used value overrides:");
        var box = factory.AddRoundedBox();
        foreach (var pair in enabled)
            factory.AddLabelTo(pair.ToString(), box);
    }

    private void Fetch(IFirebaseRemoteConfigService service)
    {
        // Old values are removed at once, so that they aren't mistaken for the new result or left
        // above a failure message.
        list!.Clear();
        service.FetchRemoteConfig(
            values =>
            {
                Log.InfoFormat("[FirebaseRemoteConfigFoldout] Config Received with {0} values", values.Count);
                ShowValues(values);
            },
            () =>
            {
                Log.Info("[FirebaseRemoteConfigFoldout] Fetch failed");
                list.AddLabel("Fetch failed.");
            }
        );
    }

    private void ShowValues(IReadOnlyDictionary<string, string> values)
    {
        // Clearing first lets an update event and the fetch callback both draw the same values
        // without duplicate rows.
        list!.Clear();
        list.Text = $"Remote Values ({values.Count})";
        foreach (var (key, value) in values.OrderBy(v => v.Key, StringComparer.Ordinal))
            list.AddValueLabel(key, value + GetOverrideSuffix(key));
    }
}
