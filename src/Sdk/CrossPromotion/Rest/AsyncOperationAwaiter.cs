using System.Runtime.CompilerServices;
using System.Threading.Tasks;

namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>Awaits an operation of the engine; the continuation runs on the thread that awaited it.</summary>
public readonly struct AsyncOperationAwaiter(Task operation) : INotifyCompletion
{
    public bool IsCompleted => operation.IsCompleted;

    public void OnCompleted(Action continuation) => operation.GetAwaiter().OnCompleted(continuation);

    public void GetResult() => operation.GetAwaiter().GetResult();
}
