using System.Net;
using System.Net.Http;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Resources;
using Driftrow.Engine.Web;
using Driftrow.StandIns;
using Norvella.Serialization.Json;

namespace Driftrow.Tests.SdkServices;

/// <summary>The app's real start with phone and backend, but without a scene. The player accepts the consent question.</summary>
internal sealed class ServicesApp : IDisposable
{
    private readonly string? config;

    /// <param name="prepare">Runs before the SDK starts.</param>
    /// <param name="config">Merged into the shipped configuration, in every run.</param>
    /// <param name="link">The link that opens the app.</param>
    public ServicesApp(Action<Phone>? prepare = null, string? config = null, string? link = null)
    {
        this.config = config;
        Start(new HeadlessApp(), prepare, link);
    }

    public HeadlessApp App { get; private set; } = null!;

    public Phone Phone => Phone.Current;

    /// <summary>The log of this run.</summary>
    public List<string> Lines { get; } = [];

    public static T Get<T>()
        where T : class => Core.GetService<T>()!;

    public static string DataPath(string relativePath) => Path.Combine(AppInfo.PersistentDataPath, relativePath);

    /// <summary>Answers calls to an address in the backend's place.</summary>
    /// <returns>The path and body of each request.</returns>
    public static List<(string Path, string Body)> Serve(
        string address,
        Func<byte[]> body,
        string contentType,
        Func<HttpStatusCode>? status = null
    )
    {
        var requests = new List<(string, string)>();
        Host.Current.Get<WebService>()
            .Serve(
                address,
                async (request, cancel) =>
                {
                    var sent = request.Content == null ? "" : await request.Content.ReadAsStringAsync(cancel);
                    lock (requests)
                        requests.Add((request.RequestUri!.AbsolutePath, sent));
                    var content = new ByteArrayContent(body());
                    content.Headers.TryAddWithoutValidation("Content-Type", contentType);
                    return new HttpResponseMessage(status?.Invoke() ?? HttpStatusCode.OK) { Content = content };
                }
            );
        return requests;
    }

    public ServicesApp Run(double seconds = 1)
    {
        App.Run(seconds);
        return this;
    }

    /// <summary>Starts the same installation again.</summary>
    public ServicesApp Restart(Action<Phone>? prepare = null, TimeSpan away = default)
    {
        Start(App.Restart(away), prepare, link: null);
        return this;
    }

    /// <summary>The names of what a service of the phone recorded in this run.</summary>
    public List<string> Events(string service, string prefix = "") =>
        [
            .. Phone
                .Events.Latest.Where(e => e.Service == service && e.Name.StartsWith(prefix, StringComparison.Ordinal))
                .Select(e => e.Name),
        ];

    public bool HasLogged(string fragment) => Lines.Exists(line => line.Contains(fragment, StringComparison.Ordinal));

    public void Push(string key, string? value)
    {
        Phone.RemoteValues.Push(new Dictionary<string, string?> { [key] = value });
        App.Step(4);
    }

    public void Dispose() => App.Dispose();

    private void Start(HeadlessApp app, Action<Phone>? prepare, string? link)
    {
        App = app;
        Lines.Clear();
        app.Host.Log.Logged += (text, _, _) =>
        {
            lock (Lines)
                Lines.Add(text);
        };
        var settings = Json.GetPropertyTreeFromJson(ResourceStore.Text("Core/config")!);
        settings.Update(Json.GetPropertyTreeFromJson("""{"logger":{"releaseBuildFilterSettings":{"typeFilter":7}}}"""));
        settings.Update(Json.GetPropertyTreeFromJson(config ?? "{}"));
        ResourceStore.Register("Core/config", Json.GetJsonFromPropertyTree(settings));
        AppStart.Run(
            AppOptions.Unattended with
            {
                FirstScene = null,
                Link = link,
                Prepare = (phone => phone.Settings.consent.grantsWithoutDialog = true) + prepare,
            }
        );
        Assert.True(Core.IsInitialized);
    }
}
