using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Web;

namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>A GET of a route under a base address. It can be sent once.</summary>
public class ApiGetRequest(string url, Route route)
{
    public const string LOGPrefix = "[ApiConnector]";

    protected readonly WebCall request = WebCall.Get($"{url.TrimEnd('/')}/{route.Build().TrimStart('/')}");

    private Task? asyncOperation;

    public bool HasSucceeded { get; private set; }

    /// <summary>
    /// Has no effect: the task of <see cref="SendAsync"/> always completes after the transfer. The thread is never blocked, because it runs
    /// the clock that the timeout depends on.
    /// </summary>
    public bool BlockThread { get; set; }

    public bool IsDone => asyncOperation?.IsCompleted == true;

    public long ResponseCode => request.Status;

    public bool IsSent => asyncOperation != null;

    public float Progress => request.Progress;

    public string? Error => request.Error.Length > 0 ? request.Error : null;

    public string? DownloadHandlerError => request.Result == WebResult.DataError ? request.Error : null;

    /// <summary>The timeout in seconds; 0 for none.</summary>
    public int Timeout
    {
        get => (int)(request.Timeout?.TotalSeconds ?? 0);
        set
        {
            ArgumentOutOfRangeException.ThrowIfNegative(value);
            request.Timeout = value == 0 ? null : TimeSpan.FromSeconds(value);
        }
    }

    public Task SendAsync()
    {
        if (!IsSent)
            return asyncOperation = Transfer();
        Log.Warning($"{LOGPrefix} Request has already been sent. To see if the request has been finished check {nameof(IsDone)} property.");
        return Task.CompletedTask;
    }

    /// <summary>
    /// Sends the request and calls back when it has finished. A repeated call calls back only if it has already finished.
    /// </summary>
    public void Send(Action<WebCall> requestCallback)
    {
        if (requestCallback == null)
            throw new ArgumentNullException(nameof(requestCallback), $"Cannot be null:{nameof(requestCallback)}");
        var wasSent = IsSent;
        var sending = SendAsync();
        if (!wasSent)
            new AsyncOperationAwaiter(sending).OnCompleted(() => Guard.Raise(requestCallback, request));
        else if (IsDone)
            requestCallback(request);
    }

    private async Task Transfer()
    {
        await request;
        const string Reached = "The request succeeded in communicating with the server, but";
        var failure = request.Result switch
        {
            WebResult.InProgress => "Request has not finished yet.",
            WebResult.ConnectionError => $"A connection error occured during a network call. Error: {Error}",
            WebResult.ProtocolError => $"{Reached} received an error defined by connection protocol. Error: {Error}.",
            WebResult.DataError => $"{Reached} encountered an error while processing the data. Error: {Error}.",
            _ => null,
        };
        HasSucceeded = failure == null;
        if (HasSucceeded)
            Log.Info($"{LOGPrefix} Api get request succeeded with code {ResponseCode}. Full Url: {request.Address}.");
        else
            Log.Error($"{LOGPrefix} {failure}");
    }
}
