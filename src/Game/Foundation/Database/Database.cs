/// <summary>Stores typed values by store name and key, as text in the preferences.</summary>
public class Database : SafeInstancedManagerComponent<Database>
{
    private const string TestStore = "atest";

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

    /// <summary>Writes values of several types, reads each back as other types, and logs the results.</summary>
    public virtual void Test()
    {
        WriteAndLog("stringValue", "100");
        WriteAndLog("intValue", 100);
        WriteAndLog("floatValue", 100f);
        WriteAndLog("doubleValue", 100d);
        _WriteAsync(TestStore, "typeValue", new TestRecord { test = 100 });
        _ReadAsync<TestRecord>(TestStore, "typeValue", static (_, value) => EngineLog.Info($"ASYNC typeValue as string = {value?.test}"));
        var greeting = JsonNode.NewObject();
        greeting["hello"] = "world";
        _WriteAsync(TestStore, "jsonValue", greeting);
        _ReadAsync<JsonNode>(
            TestStore,
            "jsonValue",
            static (_, value) => EngineLog.Info($"ASYNC jsonValue as string = {value?["hello"]?.AsText}")
        );
        LogAll("missing value");
    }

    private static string StorageKey(string store, string key) => $"{store}.{key}";

    private static string GetStoredText(string store, string key, string defaultValue) =>
        Preferences.GetText(StorageKey(store, key), defaultValue);

    private void WriteAndLog<T>(string key, T value)
    {
        _WriteAsync(TestStore, key, value);
        LogAll(key);
    }

    private void LogAll(string key)
    {
        Log<string>(key, "string");
        Log<int>(key, "int");
        Log<float>(key, "float");
        Log<double>(key, "double");
    }

    private void Log<T>(string key, string type) =>
        _ReadAsync<T>(TestStore, key, (_, value) => EngineLog.Info($"ASYNC {key} as {type} = {value}"));

    public sealed class TestRecord
    {
        public int test;
    }
}
