namespace Driftrow.Engine;

public sealed partial class CInvoker
{
    /// <summary>One timer.</summary>
    public sealed class InvokableItem(Action? func, float delay, int repetitions, string id)
    {
        public readonly string id = id;

        /// <summary>The <see cref="Clock.Realtime"/> at which the timer is next due.</summary>
        public double executeAtTime = Clock.Realtime + delay;

        /// <summary>The number of remaining runs; at 0 the timer is removed.</summary>
        public int repetitions = repetitions;

        /// <summary>Runs the action, which may cancel or extend its own timer. A run that throws still counts.</summary>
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
