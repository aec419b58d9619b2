/*
 * Runs the rewards service for the tests and gives them short ways to act as a player. Send is the
 * way to the server for everything else here: Guest and Account sign a player in through it and
 * return a Client, which keeps the access token and adds it to each request. The server can be
 * stopped and started again on the same storage folder, and it reads the time from this object.
 * Disposal removes the folder and then fails the test if an error is still on the list.
 */
using System.IO;
using System.Net.Http;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using System.Threading.Tasks;
using Driftrow.Backend;
using Driftrow.Backend.Rewards;

namespace Driftrow.Tests.Backend.Rewards;

/// <summary>The rewards service on a real port, without the app, with a clock that the test sets.</summary>
internal sealed class RewardsServer : TimeProvider, IDisposable
{
    private readonly string storage = Directory.CreateTempSubdirectory("rewards").FullName;
    /// <summary>
    /// Redirects are not followed, so that a test can read where they lead, and no proxy comes
    /// between the test and the local port.
    /// </summary>
    private readonly HttpClient http = new(new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = false });
    private readonly List<Exception> errors = [];
    private BackendServer server;

    /// <summary>
    /// The field and property initializers run before this, so the folder, the error list and the
    /// clock are ready when the server starts.
    /// </summary>
    public RewardsServer() => server = Start();

    public DateTimeOffset Now { get; set; } = new(2030, 1, 2, 9, 0, 0, TimeSpan.Zero);

    public string StorageFolder => storage;

    public override DateTimeOffset GetUtcNow() => Now;

    /// <summary>What the backend has logged. Anything left here fails the test.</summary>
    public List<Exception> Errors => errors;

    /// <summary>The web page that the requests come from; "{own}" stands for the server's own host and port.</summary>
    public string? Origin { get; set; }

    /// <summary>
    /// The action runs when the old server has let go of its files and before the new one reads
    /// them. Tokens and players carry over through the storage folder.
    /// </summary>
    public void Restart(Action? whileStopped = null)
    {
        server.Dispose();
        whileStopped?.Invoke();
        server = Start();
    }

    /// <summary>Sends a request as a browser would reach it. A text body is a form, any other body JSON.</summary>
    public async Task<Answer> Send(string method, string address, object? body = null, string token = "")
    {
        var target = new Uri(address.StartsWith("https:", StringComparison.Ordinal) ? address : RewardsAddresses.Api + address);
        using var request = new HttpRequestMessage(
            new HttpMethod(method),
            new Uri(await server.ListenAsync(), $"/{target.Host}{target.PathAndQuery}")
        );
        request.Headers.TryAddWithoutValidation("Authorization", $"Bearer {token}");
        // Read from the current server for each request, so it also fits after a restart.
        request.Headers.Add("Cookie", server.Access.Cookie);
        if (Origin != null)
            request.Headers.Add("Origin", Origin.Replace("{own}", request.RequestUri!.Authority));
        if (body is string form)
            request.Content = new StringContent(form, Encoding.UTF8, "application/x-www-form-urlencoded");
        else if (body != null)
            request.Content = new StringContent(JsonSerializer.Serialize(body), Encoding.UTF8, "application/json");
        using var response = await http.SendAsync(request);
        return new Answer((int)response.StatusCode, await response.Content.ReadAsStringAsync(), response.Headers.Location);
    }

    /// <summary>
    /// The device name decides who the guest is: the same name leads to the same player again.
    /// </summary>
    public async Task<Client> Guest(string device = "device") =>
        new(this, (await Send("POST", "auth/integrity", new { integrityToken = device })).Text("accessToken"));

    /// <summary>
    /// The address doubles as the device name, which keeps this player apart from the default
    /// guest. The points are granted to the guest and carried over by verifying the passcode. That
    /// login returns a new token, hence the new Client.
    /// </summary>
    public async Task<Client> Account(double balance = 0, string address = "a@b.c")
    {
        var guest = await Guest(address);
        await guest.Post("users/addBalance", new { amount = balance });
        var code = await RequestPasscode(address);
        return new Client(this, (await guest.Post("auth/verifyOTP", new { kyrraId = address, code })).Text("accessToken"));
    }

    public async Task<string> RequestPasscode(string address)
    {
        await Send("POST", "auth/register", new { method = "kyrraId", kyrraId = address });
        // Takes the first code on the page, so it relies on the newest letter standing first.
        // Without a match the result is empty, and the failure shows only at the login.
        return Regex.Match((await Send("GET", RewardsAddresses.Pages + "mailbox")).Body, "class=\"code\">(\\d{5})<").Groups[1].Value;
    }

    public void Dispose()
    {
        http.Dispose();
        server.Dispose();
        Directory.Delete(storage, recursive: true);
        // Checked last, so that the port and the folder are released even if this fails.
        Assert.Empty(errors);
    }

    private BackendServer Start()
    {
        var options = new BackendOptions(
            Path.Combine(AppContext.BaseDirectory, "assets", "Backend"),
            storage,
            this,
            (error, _) => errors.Add(error)
        );
        return new BackendServer(options, [new RewardsService(options)]);
    }

    public sealed record Answer(int Status, string Body, Uri? Location)
    {
        /// <summary>
        /// Any status but 200 throws with the status and the body, so a test that reads a field of
        /// a refused answer shows why it was refused.
        /// </summary>
        public JsonNode Json => Status == 200 ? JsonNode.Parse(Body)! : throw new InvalidOperationException($"{Status}: {Body}");

        public string Text(string key) => (string)Json[key]!;

        public double Number(string key) => (double)Json[key]!;
    }

    public sealed record Client(RewardsServer Server, string Token)
    {
        public Task<Answer> Get(string path) => Server.Send("GET", path, token: Token);

        public Task<Answer> Post(string path, object? body = null) => Server.Send("POST", path, body ?? new { }, Token);

        public async Task<double> Balance() => (await Get("Users/Me")).Number("balance");

        /// <summary>
        /// Asks for a new key at each call and wraps it as the body that the claim expects.
        /// </summary>
        public async Task<object> Signature(string path) => new { signature = (await Get($"{path}/request")).Text("key") };

        /// <summary>Lets time pass and reports it, several times.</summary>
        public async Task Play(int reports, double secondsEach = 301)
        {
            for (var i = 0; i < reports; i++)
            {
                // The clock moves before the report, so the server sees this time as played. With
                // the default of 301 seconds, three reports just pass 15 minutes.
                Server.Now += TimeSpan.FromSeconds(secondsEach);
                await Post("updatePlayTime", new { @event = new { amount = 3 } });
            }
        }
    }
}
