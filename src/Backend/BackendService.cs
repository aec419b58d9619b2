namespace Driftrow.Backend;

/// <summary>
/// One server of the backend: a fixed host name with its routes, data files and storage. Every start of the app
/// constructs it, so the constructor does no I/O. Routes run on several threads at once.
/// </summary>
/// <param name="options">The backend's options.</param>
/// <param name="name">The name of the service's folders and of its entry in "switches.json".</param>
/// <param name="host">The host name, under the reserved top-level domain ".example".</param>
public abstract class BackendService(BackendOptions options, string name, string host)
{
    private const int MaxRememberedRequests = 500;

    private readonly Queue<ReceivedRequest> requests = new();
    private readonly List<Database> databases = [];

    public string Name { get; } = name;

    public string Host { get; } = host;

    /// <summary>The fixed base URL used in settings and responses, without a trailing slash.</summary>
    public string Address => $"https://{Host}";

    public ServiceState State { get; set; }

    /// <summary>Simulated latency: the app delays each call to this service by this long, on the app's clock.</summary>
    public TimeSpan Delay { get; set; }

    public TimeProvider Time => options.Time;

    /// <summary>The folder of the service's shipped data files.</summary>
    public string AssetsFolder => Path.Combine(options.AssetsFolder, Name);

    /// <summary>The service's folder in the user's data folder, created on first access.</summary>
    public string StorageFolder => Directory.CreateDirectory(Path.Combine(options.StorageFolder, Name)).FullName;

    /// <summary>The latest requests, oldest first.</summary>
    public IReadOnlyList<ReceivedRequest> Requests
    {
        get
        {
            lock (requests)
                return [.. requests];
        }
    }

    /// <summary>Adds the routes. Called once, at the service's first request.</summary>
    protected internal abstract void MapRoutes(IEndpointRouteBuilder routes);

    /// <summary>A JSON file in <see cref="AssetsFolder"/>, read on first use.</summary>
    protected DataFile<T> DataFile<T>(string fileName, Action<T, DataCheck>? check = null)
        where T : class => new(Path.Combine(AssetsFolder, fileName), check);

    /// <summary>The service's SQLite file, opened on first use and closed with the backend.</summary>
    /// <param name="schema">SQL that runs every time the database is opened, so it must use CREATE TABLE IF NOT EXISTS.</param>
    protected Database CreateDatabase(string schema)
    {
        var database = new Database(() => Path.Combine(StorageFolder, $"{Name}.db"), schema, options.LogError);
        databases.Add(database);
        return database;
    }

    internal void Record(HttpRequest request)
    {
        lock (requests)
        {
            if (requests.Count == MaxRememberedRequests)
                requests.Dequeue();
            requests.Enqueue(new ReceivedRequest(request.Method, request.Path.ToUriComponent(), request.QueryString.ToUriComponent()));
        }
    }

    internal void Close() => databases.ForEach(static database => database.Dispose());
}
