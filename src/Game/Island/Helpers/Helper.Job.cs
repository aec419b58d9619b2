public sealed partial class Helper
{
    /// <summary>What a helper is busy with.</summary>
    public abstract class Job
    {
        public Helper? owner;

        /// <summary>Whether it has started and is under way.</summary>
        public bool hasBegan;

        private bool isRetrying;

        /// <summary>Starts it, or starts it over.</summary>
        public abstract void Begin();

        /// <summary>One frame of work.</summary>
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

        /// <summary>Starts over after seconds of real time, unless the helper has another job by then.</summary>
        protected void Retry(float seconds) => Pause(seconds, Begin);

        /// <summary>Does nothing for seconds of real time, and then goes on, unless the helper has another job by then.</summary>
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
