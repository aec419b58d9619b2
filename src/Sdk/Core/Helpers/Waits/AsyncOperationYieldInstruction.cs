/*
 * Works as an enumerator that is polled until the operation is done: each MoveNext first reports
 * changed progress, then says whether to keep waiting. A null operation is logged and ends the
 * wait at once.
 */
using System.Collections;
using Driftrow.Engine;

namespace Norvella;

/// <summary>Lets a routine wait for a scene to load or unload, and reports the progress.</summary>
public class AsyncOperationYieldInstruction(SceneLoading? operation) : IEnumerator
{
    private float lastCheckedProgress;

    public event Action<float>? ProgressChangedTo;

    public object? Current => null;

    public bool MoveNext()
    {
        if (operation == null)
        {
            Log.Error("AsyncOperation has to be set in the constructor of the AsyncOperationYieldInstruction.");
            return false;
        }

        // Compares with the last reported value, so tiny steps add up until they pass the
        // threshold.
        if (MathF.Abs(operation.Progress - lastCheckedProgress) > 1e-6f)
        {
            lastCheckedProgress = operation.Progress;
            ProgressChangedTo?.Invoke(lastCheckedProgress);
        }

        return !operation.IsDone;
    }

    public void Reset() => lastCheckedProgress = 0;
}
