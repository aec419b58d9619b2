public sealed partial class Helper
{
    /// <summary>Carries the helper's load to the warehouse and waits there until all of it is deposited.</summary>
    public sealed class ReturnHomeJob : Job
    {
        private const float RetryTime = 2;

        /// <summary>Seconds of rest between two trips.</summary>
        private const float RestTime = 1;

        /// <summary>
        /// Work still runs in every frame during the rest, because Rest uses the helper's own timer
        /// and not Pause. This flag keeps it from starting a second timer.
        /// </summary>
        private bool isResting;

        public override void Begin()
        {
            hasBegan = false;
            if (owner is not { } helper)
            {
                EngineLog.Info("owner is null");
                return;
            }

            // Keeps the helper from harvesting producers that it passes.
            helper.actions!.supportedActions.Remove(CharacterActions.Action.HARVEST);
            // Set even if no path is found: Retry then holds back Work until Begin runs again 2
            // seconds later.
            hasBegan = true;
            if (helper.agent.SetDestination(helper.home.collectionPoint.Position))
                return;
            EngineLog.Info("Helper Pathed Home FAIL");
            Retry(RetryTime);
        }

        protected override void Work(Helper helper)
        {
            if (!helper.collection.depositAction.HasUser(helper))
                return;
            // Ends the walk by making the current position the destination.
            helper.agent.SetDestination(helper.Transform.Position);
            helper.fullUIPrompt.OrNull()?.SetActive(helper.collection.isInventoryFull(helper.collection.resource));
            // Any load that is not yet deposited keeps the helper waiting here, with no time
            // limit.
            if (!isResting && helper.inventory!.totalItems == 0)
                Rest(helper);
        }

        private void Rest(Helper helper)
        {
            isResting = true;
            helper.After(
                RestTime,
                () =>
                {
                    // The new job counts its time from 0, and its Begin adds HARVEST back to the
                    // supported actions.
                    helper.SetJob(new HarvestJob { owner = helper });
                    helper.currentJob!.Begin();
                }
            );
        }
    }
}
