/// <summary>Opens the links of server records. "app/name/parameters" calls a function that the scene lists instead.</summary>
public sealed class UrlHandler : Component
{
    public const string internal_url_prefix = "app";

    public InternalURLFunction[] internalFunctions = [];

    public static UrlHandler? Instance => SceneSingleton<UrlHandler>.Find();

    public static void HandleUrl(string url)
    {
        if (Instance is { } handler)
        {
            handler._handleURL(url);
            return;
        }

        EngineLog.Warning("Opening Url with fallack: No Instance of Handler Found");
        Links.Open(url);
    }

    public void _handleURL(string url)
    {
        // Splits into at most three parts, so later slashes stay in the parameter: "app/show/a/b"
        // gives the name "show" and the parameter "a/b". A bare "app" has no name and is opened as
        // an ordinary link.
        if (url.Split('/', 3) is not [internal_url_prefix, var name, .. var rest])
        {
            Links.Open(url);
            return;
        }

        EngineLog.Info("Finding Function " + name);
        // An internal link with an unlisted name ends here and is not opened as an ordinary link.
        if (_findFunction(name) is not { } function)
            return;
        var parameters = rest.FirstOrDefault();
        EngineLog.Info(
            $"Calling  Internal URL {function.functionName}, "
                + (parameters == null ? "with no paramters " : "with parameter: " + parameters)
        );
        // Listeners get an empty string, not null, when the link has no third part.
        function.Call(parameters ?? "");
    }

    public InternalURLFunction? _findFunction(string name) => Array.Find(internalFunctions, function => function.functionName == name);
}
