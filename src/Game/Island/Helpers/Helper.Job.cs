public sealed partial class Helper
{
    /// <summary>A helper's current task.</summary>
    public abstract class Job
    {
        public Helper? owner;

        /// <summary>Whether the job has started successfully.</summary>
        public bool hasBegan;

        private bool isRetrying;

        /// <summary>Starts or restarts the job.</summary>
        public abstract void Begin();

        /// <summary>Runs the job for one frame.</summary>
        public void Update()
        {
            if (isRetrying || owner == null)
                return;
            if (hasBegan)
                Work(owner);
            else
                Begin();
        }

        protected abstract void Work(Helper helper);

        /// <summary>Restarts the job after a real-time delay, unless the helper has another job by then.</summary>
        protected void Retry(float seconds) => Pause(seconds, Begin);

        /// <summary>
        /// Pauses the job for a real-time delay, then runs <paramref name="next"/> unless the helper has another job by then.
        /// </summary>
        protected void Pause(float seconds, Action next)
        {
            if (isRetrying || owner == null)
                return;
            isRetrying = true;
            owner.After(
                seconds,
                () =>
                {
                    isRetrying = false;
                    if (owner.currentJob == this)
                        next();
                }
            );
        }
    }
}
