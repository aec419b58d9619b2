using System.Diagnostics;
using Driftrow.Engine.Json;
using Norvella.Serialization.Json;

namespace Driftrow.Benchmarks;

/// <summary>
/// Times the parsing of a server response with as many keys as the size limit allows. The game parses on the main thread.
/// </summary>
internal static class JsonBenchmark
{
    private const int KeyCount = 95_000;
    private const double LimitMilliseconds = 200;
    private const string SmallText = """{"a":1,"b":[]}""";

    public static void Print()
    {
        var keys = Enumerable.Range(0, KeyCount).Select(static i => $"{i}").ToArray();
        // Warm-up: the game has parsed other JSON before such a response arrives.
        JsonNode.Parse(SmallText);
        Json.GetPropertyTreeFromJson(SmallText);
        Console.WriteLine($"Parsing {KeyCount} keys and looking up each");
        Measure(keys, keys.Select(static key => $"\"{key}\":1"));
        Console.WriteLine("The same with each key twice, first as a number and then as a list");
        var half = keys[..(KeyCount / 2)];
        Measure(half, [.. half.Select(static key => $"\"{key}\":1"), .. half.Select(static key => $"\"{key}\":[]")]);
    }

    private static void Measure(string[] keys, IEnumerable<string> members)
    {
        var text = $"{{{string.Join(',', members)}}}";
        Time("engine", () => keys.All(JsonNode.Parse(text)!.Has));
        Time("SDK", () => keys.All(Json.GetPropertyTreeFromJson(text).ContainsKey));
    }

    private static void Time(string name, Func<bool> findsAllKeys)
    {
        GC.Collect();
        var start = Stopwatch.GetTimestamp();
        if (!findsAllKeys())
            throw new InvalidOperationException($"The {name} lost a key.");
        QuickBenchmark.PrintResult(name, Stopwatch.GetElapsedTime(start).TotalMilliseconds, LimitMilliseconds, "ms");
    }
}
