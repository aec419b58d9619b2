using System.Threading.Tasks;

namespace KyrraSDK.WebRequests;

/// <summary>Requests to the rewards platform.</summary>
public static class RequestHandler
{
    /// <param name="method">The path behind the platform's address.</param>
    /// <param name="rateLimit">Seconds in which the same path is refused.</param>
    /// <param name="isConnectionCheck">Ask even when the platform seems out of reach.</param>
    /// <param name="requiresLogin">Refuse when nobody is signed in.</param>
    public static Task<WebResponse> DoGet(string method, int rateLimit, bool isConnectionCheck, bool requiresLogin) =>
        Task.FromResult(new WebResponse()); // TODO
}
