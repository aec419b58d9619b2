namespace Driftrow.Backend;

/// <summary>Serves the files of a folder.</summary>
public static class StaticFiles
{
    private static readonly Dictionary<string, string> contentTypes = new(StringComparer.OrdinalIgnoreCase)
    {
        [".css"] = "text/css",
        [".gif"] = "image/gif",
        [".html"] = "text/html",
        [".jpeg"] = "image/jpeg",
        [".jpg"] = "image/jpeg",
        [".json"] = "application/json",
        [".png"] = "image/png",
        [".txt"] = "text/plain",
        [".wav"] = "audio/wav",
        [".webp"] = "image/webp",
        [".zip"] = "application/zip",
    };

    /// <summary>Serves GET "{prefix}/{path}" from a folder; a path outside the folder returns 404.</summary>
    public static void MapFiles(this IEndpointRouteBuilder routes, string prefix, string folder) =>
        routes.MapGet(prefix + "/{**path}", context => Find(folder, context.GetRouteValue("path") as string).ExecuteAsync(context));

    /// <summary>Returns a file inside a folder with its content type, or status 404.</summary>
    public static IResult Find(string folder, string? relativePath)
    {
        if (string.IsNullOrEmpty(relativePath) || relativePath.Contains('\0'))
            return Results.NotFound();
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var path = Path.GetFullPath(relativePath, root);
        return path.StartsWith(root, StringComparison.Ordinal) && File.Exists(path)
            ? Results.File(path, contentTypes.GetValueOrDefault(Path.GetExtension(path), "application/octet-stream"))
            : Results.NotFound();
    }
}
