using System.Text;
using Driftrow.Engine.Json;

namespace Driftrow.Engine.Resources;

/// <summary>
/// The app's resources by name without extension ("Core/config"), readable from any thread. Registered resources take precedence over files
/// in the assets folder.
/// </summary>
public static class ResourceStore
{
    private static ResourceIndex Index => Host.Current.Get<ResourceIndex>();

    /// <summary>The text of a resource; null when it is missing.</summary>
    public static string? Text(string name) => Bytes(name) is { } bytes ? Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF') : null;

    /// <summary>The bytes of a resource; null when it is missing.</summary>
    public static byte[]? Bytes(string name) =>
        Index.Find(name) switch
        {
            byte[] bytes => bytes,
            string text => Encoding.UTF8.GetBytes(text),
            _ => Index.ReadFile(name),
        };

    /// <summary>The registered object of a type, or else a record read from JSON; null when there is neither.</summary>
    /// <exception cref="FormatException">The text is not valid JSON for the record; the message names the resource.</exception>
    public static T? Record<T>(string name)
        where T : class
    {
        try
        {
            return Index.Find(name) as T ?? (Text(name) is { } text ? RecordJson.Read<T>(text) : null);
        }
        catch (FormatException error)
        {
            throw new FormatException($"assets/{name}.json: {error.Message}", error);
        }
    }

    public static bool Has(string name) => Index.Find(name) != null || Index.FileOf(name) != null;

    /// <summary>The file path of a resource; null when it is a registered one or missing.</summary>
    public static string? PathOf(string name) => Index.Find(name) == null ? Index.FileOf(name) : null;

    /// <summary>Registers a resource: a string, a byte array or any other object.</summary>
    public static void Register(string name, object content) => Index.Register(name, content);
}
