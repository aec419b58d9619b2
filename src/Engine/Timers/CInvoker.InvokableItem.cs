namespace Driftrow.Engine;

public sealed partial class CInvoker
{
    /// <summary>One timer.</summary>
    public sealed class InvokableItem(Action? func, float delay, int repetitions, string id)
    {
        public readonly string id = id;

        /// <summary>When it is next due, on the real-time clock.</summary>
        public double executeAtTime = Clock.Realtime + delay;

        /// <summary>Runs still to do; at 0 the timer is removed.</summary>
        public int repetitions = repetitions;

        /// <summary>Runs the action, which may cancel or extend its own timer. An action that throws has had its run.</summary>
        internal void Run()
        {
            if (repetitions > 0 && func != null)
                Guard.Run(func, func.Target);
            repetitions--;
            if (repetitions > 0)
                executeAtTime = Clock.Realtime + delay;
        }
    }
}
