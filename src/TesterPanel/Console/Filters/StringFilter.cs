/*
 * Combines the configured texts, one toggle each, with one typed text. The base class builds the
 * switch and the toggles; GetViewElement then appends the custom controls, which stay disabled
 * until the group is switched on. SelectedTexts feeds CurrentFilter of the base class, which drops
 * duplicates.
 */
namespace Norvella.TesterGUI;

/// <summary>The text filters: the configured ones, and one that the tester types.</summary>
public sealed class StringFilter(IElementFactory factory, ConsoleLineHandlerConfiguration? config, string label) : FilterSubFoldout(factory)
{
    /// <summary>
    /// Both custom controls are null until GetViewElement has run, which OnEnabledChanged relies
    /// on.
    /// </summary>
    private Toggle? useCustom;
    private TextField? custom;

    public override string Name => "Preconfigured Filters";

    protected override IEnumerable<string> SelectedTexts =>
        useCustom is { IsOn: true } && custom is { Text.Length: > 0 } ? base.SelectedTexts.Append(custom.Text) : base.SelectedTexts;

    public override List<string> GetFilterOptions()
    {
        if (config?.settings == null)
            EngineLog.Info(config == null ? "no config" : "no settings");
        // OfType drops null entries as well.
        return [.. config?.settings?.predefinedFilters?.OfType<string>().Where(static text => text != "") ?? []];
    }

    public override UiElement GetViewElement()
    {
        var section = (Foldout)base.GetViewElement();
        // Replaces only the visible title; Name remains part of the toggles' storage keys.
        section.Title = label;
        var stored = new StringParam("Custom Filter", "");
        useCustom = section.Put(factory.GetToggle("Use Custom Filter", false, _ => RaiseChanged())).WithMargin((4, 0, 0, 0));
        custom = section.Put(
            factory.GetTextField(
                "Custom:",
                stored.Value ?? "",
                text =>
                {
                    // Typing ticks the switch and emptying the field clears it, silently, so that
                    // listeners are called once, with the switch already set.
                    useCustom.SetSilently(text != "");
                    RaiseChanged();
                    stored.Value = text;
                }
            )
        );
        custom.Interactable = false;
        useCustom.Interactable = false;
        return section;
    }

    protected override void OnEnabledChanged(bool isOn)
    {
        base.OnEnabledChanged(isOn);
        custom!.Interactable = isOn;
        useCustom!.Interactable = isOn;
    }
}
