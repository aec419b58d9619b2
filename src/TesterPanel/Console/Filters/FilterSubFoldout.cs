namespace Norvella.TesterGUI;

/// <summary>A filter group of the console page: a section with an "Enabled" switch and one stored switch for each option.</summary>
public abstract class FilterSubFoldout(IElementFactory factory) : IGetViewElement
{
    private const bool defaultFilterValue = true;

    /// <summary>Raised after every change of the group.</summary>
    public event Action? onChanged;

    /// <summary>Whether the group's filters are applied.</summary>
    public bool enabled { get; protected set; }

    public abstract string Name { get; }

    /// <summary>The selected texts while the group is enabled, else none.</summary>
    public List<string> CurrentFilter => enabled ? [.. SelectedTexts.Distinct()] : [];

    protected IElementFactory factory { get; } = factory;

    protected Toggle enableToggle { get; private set; } = null!;

    /// <summary>One toggle per option; its caption is the option's text.</summary>
    protected List<Toggle> createdToggles { get; } = [];

    protected virtual IEnumerable<string> SelectedTexts =>
        createdToggles.Where(static toggle => toggle.IsOn).Select(static toggle => toggle.Caption);

    public abstract List<string> GetFilterOptions();

    public virtual UiElement GetViewElement()
    {
        var content = factory.GetSubFoldout(Name);
        enableToggle = content.Put(
            factory.GetToggle(
                "Enabled",
                false,
                isOn =>
                {
                    OnEnabledChanged(isOn);
                    RaiseChanged();
                }
            )
        );
        content.Put(factory.GetLabel("Filters:"));
        foreach (var option in GetFilterOptions())
        {
            var toggle = content.Put(factory.GetToggle(option, option + Name, isOn => OnOptionChanged(option, isOn), defaultFilterValue));
            toggle.Interactable = false;
            createdToggles.Add(toggle);
        }

        return content;
    }

    protected virtual void OnEnabledChanged(bool isOn)
    {
        enabled = isOn;
        foreach (var toggle in createdToggles)
            toggle.Interactable = isOn;
    }

    protected virtual void OnOptionChanged(string option, bool isOn) => RaiseChanged();

    protected void RaiseChanged() => onChanged?.Invoke();
}
