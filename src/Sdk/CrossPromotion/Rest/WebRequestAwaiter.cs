using System.Runtime.CompilerServices;
using Driftrow.Engine.Web;

namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>Awaits a web call, which is sent if it has not been yet.</summary>
public readonly struct WebRequestAwaiter(WebCall request) : INotifyCompletion
{
    private readonly AsyncOperationAwaiter operation = new(request.Send());

    public bool IsCompleted => operation.IsCompleted;

    public void OnCompleted(Action continuation) => operation.OnCompleted(continuation);

    public WebCall GetResult() => request;
}
