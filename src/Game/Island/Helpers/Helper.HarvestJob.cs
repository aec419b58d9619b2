public sealed partial class Helper
{
    /// <summary>Walks to the nearest producer with stock and harvests it.</summary>
    public sealed class HarvestJob : Job
    {
        /// <summary>Seconds of walking and harvesting after which the helper returns home, even if stock is left.</summary>
        private const float MaxHarvestSeconds = 15;

        /// <summary>Seconds of walking after which the helper picks its target again.</summary>
        private const float MaxWalkSeconds = 5;

        private const float RetryTime = 1;

        public ProductionBuilding? target;
        public Transform? targetHarvestPoint;

        /// <summary>Seconds spent walking and harvesting so far.</summary>
        public float idleTime;

        /// <summary>The number of harvest points that the helper failed to reach.</summary>
        private int unreachedPoints;

        public override void Begin()
        {
            if (owner is not { } helper)
            {
                EngineLog.Info("owner or this script is null");
                return;
            }

            hasBegan = false;
            var supported = helper.actions!.supportedActions;
            var position = helper.Transform.Position;
            if (!supported.Contains(CharacterActions.Action.HARVEST))
                supported.Add(CharacterActions.Action.HARVEST);
            target = ProductionBuilding.FindNearest(position, helper.collection.resource, mustBeHarvestable: true, ignoreUser: helper);
            hasBegan = target != null;
            targetHarvestPoint = target is { harvestPoints: { Count: > 0 } points }
                ? points[unreachedPoints % points.Count].OrNull()
                : null;
            if (target == null)
                Fail("can't find anything to harvest");
            else if (targetHarvestPoint == null)
                Fail("can't find a target point to harvest");
            else if (!helper.agent.SetDestination(targetHarvestPoint.Position))
                Fail("can't path to target point");
        }

        protected override void Work(Helper helper)
        {
            if (target.OrNull() is not { } producer)
            {
                helper.Debug("harvest fail");
                Begin();
            }
            else if (!targetHarvestPoint.IsAlive())
            {
                helper.Debug("harvest fail");
                ContinueHarvest(helper, producer);
            }
            else if (producer.harvestPoints.Count > 0 && !producer.harvestPoints.Contains(targetHarvestPoint!))
            {
                PauseAndContinue(helper, producer);
            }
            else if (producer.action.HasUser(helper))
            {
                Harvest(helper, producer);
            }
            else
            {
                Walk(helper);
            }
        }

        private void PauseAndContinue(Helper helper, ProductionBuilding producer)
        {
            helper.Debug("harvest next item");
            hasBegan = false;
            Pause(0.5f / helper.harvestSpeed, () => ContinueHarvest(helper, producer));
        }

        /// <summary>Continues to the next crop or product, or returns home after the last one.</summary>
        private void ContinueHarvest(Helper helper, ProductionBuilding producer)
        {
            if (producer.IsAlive() && !producer.action.isActive && helper.inventory!.totalItems > 0)
                GoHome(helper);
            else
                Begin();
        }

        private void Harvest(Helper helper, ProductionBuilding producer)
        {
            if (!producer.hasProduct)
            {
                if (helper.inventory!.totalItems == 0)
                    Begin();
                else
                    GoHome(helper);
            }
            else if (producer.IsHarvesting(helper))
            {
                idleTime += Clock.Delta;
                if (idleTime > MaxHarvestSeconds)
                    GoHome(helper);
            }
            else
            {
                Begin();
            }
        }

        private void Walk(Helper helper)
        {
            idleTime += Clock.Delta;
            if (idleTime <= MaxWalkSeconds)
                return;
            idleTime = 0;
            if (!helper.agent.IsWalking)
                unreachedPoints++;
            if (unreachedPoints > 0 && helper.inventory!.totalItems > 0)
                GoHome(helper);
            else
                Begin();
        }

        private void Fail(string reason)
        {
            owner!.Debug(reason);
            Retry(RetryTime);
        }

        private static void GoHome(Helper helper)
        {
            helper.SetJob(new ReturnHomeJob { owner = helper });
            helper.currentJob!.Begin();
        }
    }
}
