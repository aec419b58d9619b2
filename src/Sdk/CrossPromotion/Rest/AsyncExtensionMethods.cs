/*
 * Lets a WebCall be awaited directly, as ApiGetRequest does in Transfer.
 */
using Driftrow.Engine.Web;

namespace Norvella.CrossPromo.WaterfallSource;

public static class AsyncExtensionMethods
{
    public static WebRequestAwaiter GetAwaiter(this WebCall request) => new(request);
}
