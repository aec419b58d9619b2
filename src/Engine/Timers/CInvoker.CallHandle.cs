namespace Driftrow.Engine;

public sealed partial class CInvoker
{
    /// <summary>A timer that can be stopped or extended.</summary>
    public sealed class CallHandle(string id)
    {
        public readonly string id = id;

        public bool Cancel() => CancelInvoke(id);

        public bool IsValid() => HasTimer(id);

        public void AddRepetitions(int num) => CInvoker.AddRepetitions(id, num);
    }
}
