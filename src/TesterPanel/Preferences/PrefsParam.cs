/*
 * Holds one typed setting in memory and mirrors it to the preferences as culture-invariant text.
 * The constructor loads the stored text if the key exists. After that, reading Value costs no
 * storage access, and assigning a different value saves it first and then raises onChanged.
 */
using System.Globalization;
using Driftrow.Engine.Storage;

namespace Norvella.TesterGUI;

/// <summary>A panel setting stored in the preferences. It is read once, in the constructor.</summary>
public class PrefsParam<T>
{
    private readonly string key;
    private T lastValue;

    public PrefsParam(string name, T defaultValue = default!)
    {
        key = GetKey(name);
        lastValue = defaultValue;
        try
        {
            // The default is already in lastValue, so text that cannot be parsed leaves it in
            // force.
            if (HasValue)
                lastValue = ReadValue();
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
        {
            Log.ErrorFormat(
                "[TesterGUI:PrefsParam] Failed to parse stored value for key {0}={1} with exception '{2}'. "
                    + "This issue should be transient - will dissapear when new values are serialized",
                key,
                Preferences.GetText(key),
                error
            );
        }
    }

    public event Action? onChanged;

    public bool HasValue => Preferences.Has(key);

    public T Value
    {
        get => lastValue;
        set
        {
            // A null lastValue skips this check, so assigning null over null saves and raises the
            // event again.
            if (lastValue is not null && lastValue.Equals(value))
                return;
            SaveValue(value);
            onChanged?.Invoke();
        }
    }

    public static string GetKey(string name) => "TesterGuiPrefs_" + name;

    /// <summary>
    /// Parses the stored text without updating lastValue.
    /// </summary>
    public T ReadValue() => (T)Convert.ChangeType(Preferences.GetText(key), typeof(T), CultureInfo.InvariantCulture);

    /// <summary>
    /// Called directly, it saves even an equal value and does not raise onChanged.
    /// </summary>
    public virtual void SaveValue(T value)
    {
        lastValue = value;
        Preferences.SetText(key, Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
        Preferences.Save();
    }
}
