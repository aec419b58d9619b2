/*
 * Ties a toggle to a BoolParam: Create builds the control from the stored state and then
 * subscribes, so that later changes are saved.
 */
namespace Norvella.TesterGUI;

/// <summary>A toggle whose state is stored under its name.</summary>
public sealed class PrefsToggle : Toggle
{
    private BoolParam prefs = null!;

    public static PrefsToggle Create(string name, bool defaultValue)
    {
        var stored = new BoolParam(name, defaultValue);
        var toggle = Controls.Toggle<PrefsToggle>(name, stored.Value);
        toggle.prefs = stored;
        toggle.Changed.AddPersistent(isOn => toggle.prefs.Value = isOn);
        return toggle;
    }
}
