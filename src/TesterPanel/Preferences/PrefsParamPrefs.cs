/*
 * Reads through to the preferences on access, with a field as fallback while the key is missing.
 * The key prefix differs from that of PrefsParam, so equal names do not share an entry.
 */
using System.Globalization;
using Driftrow.Engine.Storage;

namespace Norvella.TesterGUI;

/// <summary>A stored value that, unlike <see cref="PrefsParam{T}"/>, is read anew each time and logs every access.</summary>
public class PrefsParamPrefs<T>(string name, T defaultValue = default!)
{
    private readonly string key = "PrefsParam_" + name;
    private T value = defaultValue;

    public event Action? onChanged;

    public bool HasValue => Preferences.Has(key);

    public bool IsSet => HasValue;

    public T Value
    {
        get
        {
            if (!HasValue)
                return value;
            // A conversion error reaches the caller, since nothing is caught here.
            value = (T)Convert.ChangeType(Preferences.GetText(key), typeof(T), CultureInfo.CurrentCulture);
            EngineLog.Info($"returning Value {value}");
            return value;
        }
        set
        {
            EngineLog.Info($"Writing {key} = {value}");
            // There is no equality check: assigning the same value saves and raises the event
            // again.
            this.value = value;
            Preferences.SetText(key, Convert.ToString(value, CultureInfo.CurrentCulture) ?? "");
            Preferences.Save();
            onChanged?.Invoke();
        }
    }
}
