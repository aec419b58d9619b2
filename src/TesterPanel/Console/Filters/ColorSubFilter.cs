/*
 * Lets the tester switch colour rules on and off, keeping the enabled flag of a rule in step with
 * its toggle. GetViewElement has the base class create the toggles and then copies their state to
 * the rules; later changes arrive through OnOptionChanged. The row binding reads these flags from
 * the configuration's rules.
 */
namespace Norvella.TesterGUI;

/// <summary>Selects the rules that colour the console's rows.</summary>
public sealed class ColorSubFilter(IElementFactory factory, ConsoleLineHandlerConfiguration? config) : FilterSubFoldout(factory)
{
    public override string Name => "Custom colors";

    private IEnumerable<ColorFilterConfiguration> Rules => config?.settings?.ColorRules ?? [];

    public override List<string> GetFilterOptions()
    {
        // A missing configuration or settings object is only logged; Rules is then empty, and so
        // is the result.
        if (config == null)
            Log.Error("[TesterGUI] no config");
        else if (config.settings == null)
            Log.Error("[TesterGUI] no settings");
        else if (config.settings.colorFilters == null)
            Log.Error("[TesterGUI] no colorFilters");
        return [.. Rules.Select(static rule => rule.filterString)];
    }

    public override UiElement GetViewElement()
    {
        var section = base.GetViewElement();
        if (createdToggles.Count == 0)
        {
            enableToggle.Object.SetActive(false);
            return section.WithChildren(
                factory.GetLabel("No color filtering presets found."),
                factory.GetLabel("Please add color filters in config node")
            );
        }

        foreach (var toggle in createdToggles)
        {
            var rule = RuleOf(toggle.Caption);
            // The toggle may have started with a stored state, so the rule takes its value from
            // there.
            rule.enabled = toggle.IsOn;
            toggle.Padding = toggle.Padding with { Left = 20 };
            toggle
                .Put(UiBuilder.Make<UiElement>("Color"))
                .At(new Anchors(new(0, 0), new(0, 1)))
                .Wide(10)
                .WithMargin((2, 1, 0, 1))
                .WithLook(new BoxLook { Fill = rule.color.ToColor() });
        }

        return section;
    }

    protected override void OnEnabledChanged(bool isOn)
    {
        base.OnEnabledChanged(isOn);
        // Must follow the base call, which sets enabled to isOn. Here it is narrowed: with every
        // rule off, it stays false although the switch is on.
        enabled = isOn && Rules.Any(static rule => rule.enabled);
        config?.enableColorFiltering = enabled;
    }

    protected override void OnOptionChanged(string option, bool isOn)
    {
        // Set before the base call raises onChanged, so listeners that redraw rows see the new
        // flag.
        RuleOf(option).enabled = isOn;
        base.OnOptionChanged(option, isOn);
    }

    /// <summary>
    /// Relies on captions being the rules' filter texts; First throws if none matches.
    /// </summary>
    private ColorFilterConfiguration RuleOf(string option) => Rules.First(rule => rule.filterString == option);
}
