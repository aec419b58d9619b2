using System.Text.Json;
using System.Text.Json.Serialization;

namespace Driftrow.Backend.Data;

/// <summary>
/// An editable JSON file that is reloaded when its modification time changes. An unknown field, a missing constructor parameter, a null in
/// a non-nullable field or a failed check throws an <see cref="InvalidDataException"/> with file and line.
/// </summary>
public sealed class DataFile<T>(string path, Action<T, DataCheck>? check = null)
    where T : class
{
    private static readonly JsonSerializerOptions strict = new()
    {
        AllowDuplicateProperties = false,
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter(allowIntegerValues: false) },
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        ReadCommentHandling = JsonCommentHandling.Skip,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    private readonly Lock contentLock = new();
    private T? content;
    private T? replacement;
    private DateTime savedAt;

    /// <summary>The file's content. Setting it overrides the content for this run without writing the file.</summary>
    public T Value
    {
        get
        {
            lock (contentLock)
            {
                if (replacement != null)
                    return replacement;
                var saved = File.GetLastWriteTimeUtc(path);
                if (content == null || saved != savedAt)
                {
                    content = Read();
                    savedAt = saved;
                }
                return content;
            }
        }
        set
        {
            lock (contentLock)
                replacement = value;
        }
    }

    private T Read()
    {
        var name = Path.GetFileName(path);
        var text = File.ReadAllText(path);
        try
        {
            var value = JsonSerializer.Deserialize<T>(text, strict) ?? throw new InvalidDataException($"{name}:1: the file holds null");
            check?.Invoke(value, new DataCheck(name, text));
            return value;
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"{name}:{error.LineNumber + 1}: {error.Message}", error);
        }
    }
}
