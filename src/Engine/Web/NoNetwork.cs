using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine.Web;

/// <summary>An HTTP handler that fails every request with a connection error.</summary>
public sealed class NoNetwork : HttpMessageHandler
{
    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        Task.FromException<HttpResponseMessage>(
            new HttpRequestException(HttpRequestError.ConnectionError, $"There is no way to {request.RequestUri?.Host}.")
        );
}
