/// <summary>Stores typed values by store name and key, as text in the preferences.</summary>
public partial class Database : SafeInstancedManagerComponent<Database>
{
    /// <summary>Returns the stored value, or the type's default if it is missing or can't be parsed.</summary>
    public static T? Read<T>(string store, string key, string defaultValue = "") => instance._Read<T>(store, key, defaultValue);

    /// <summary>Reads a value. The callback runs synchronously and receives whether the stored text could be parsed.</summary>
    public static void ReadAsync<T>(string store, string key, Action<bool, T?>? callback, string defaultValue = "") =>
        instance._ReadAsync(store, key, callback, defaultValue);

    public static void Write<T>(string store, string key, T value) => instance._Write(store, key, value);

    /// <summary>Writes a value. The callback runs synchronously and receives whether the value was stored.</summary>
    public static void WriteAsync<T>(string store, string key, T value, Action<bool, string>? callback = null) =>
        instance._WriteAsync(store, key, value, callback);

    public virtual void _ReadAsync<T>(string store, string key, Action<bool, T?>? callback, string defaultValue = "")
    {
        var isRead = StoredText.TryRead(GetStoredText(store, key, defaultValue), out T? value);
        callback?.Invoke(isRead, value);
    }

    public virtual T? _Read<T>(string store, string key, string defaultValue = "")
    {
        StoredText.TryRead(GetStoredText(store, key, defaultValue), out T? value);
        return value;
    }

    public virtual void _WriteAsync<T>(string store, string key, T value, Action<bool, string>? callback = null)
    {
        var text = StoredText.Of(value);
        if (text != null)
            Preferences.SetText(StorageKey(store, key), text);
        else
            EngineLog.Error($"{StorageKey(store, key)} can't become {value}.");
        callback?.Invoke(text != null, text != null ? "success" : "not a finite number");
    }

    public virtual void _Write<T>(string store, string key, T value) => _WriteAsync(store, key, value);

    private static string StorageKey(string store, string key) => $"{store}.{key}";

    private static string GetStoredText(string store, string key, string defaultValue) =>
        Preferences.GetText(StorageKey(store, key), defaultValue);
}
