public partial class Database
{
    private const string TestStore = "atest";

    /// <summary>Writes values of several types, reads each back as other types, and logs the results.</summary>
    public virtual void Test()
    {
        // The string, int, float and double forms of 100 are all stored as the same text "100", so
        // each of the four reads in LogAll can parse each of them.
        WriteAndLog("stringValue", "100");
        WriteAndLog("intValue", 100);
        WriteAndLog("floatValue", 100f);
        WriteAndLog("doubleValue", 100d);
        // A class that is neither a string nor a JsonNode takes the third route through
        // StoredText, as a JSON record.
        _WriteAsync(TestStore, "typeValue", new TestRecord { test = 100 });
        // The callback runs before the call returns, so the log lines appear in the order of these
        // statements.
        _ReadAsync<TestRecord>(TestStore, "typeValue", static (_, value) => EngineLog.Info($"ASYNC typeValue as string = {value?.test}"));
        var greeting = JsonNode.NewObject();
        greeting["hello"] = "world";
        _WriteAsync(TestStore, "jsonValue", greeting);
        _ReadAsync<JsonNode>(
            TestStore,
            "jsonValue",
            static (_, value) => EngineLog.Info($"ASYNC jsonValue as string = {value?["hello"]?.AsText}")
        );
        // Nothing in this method writes this key, so these reads show what each type gives for a
        // missing value.
        LogAll("missing value");
    }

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

    /// <summary>
    /// T alone decides how the text is parsed; the type argument is only a label for the log and
    /// must be kept in step with T by the caller.
    /// </summary>
    private void Log<T>(string key, string type) =>
        _ReadAsync<T>(TestStore, key, (_, value) => EngineLog.Info($"ASYNC {key} as {type} = {value}"));

    public sealed class TestRecord
    {
        public int test;
    }
}
