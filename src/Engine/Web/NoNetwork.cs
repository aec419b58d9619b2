using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine.Web;

/// <summary>Answers every call as a machine without a network does.</summary>
public sealed class NoNetwork : HttpMessageHandler
{
    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        Task.FromException<HttpResponseMessage>(
            new HttpRequestException(HttpRequestError.ConnectionError, $"There is no way to {request.RequestUri?.Host}.")
        );
}
