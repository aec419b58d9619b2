public sealed partial class Helper
{
    /// <summary>
    /// Walks to the nearest producer with stock and harvests it. <see cref="Begin"/> picks the producer; then <see cref="ChooseNext"/> decides in
    /// every frame whether to carry on, to pick again or to return home.
    /// </summary>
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

        private enum Next
        {
            CarryOn,
            PickTarget,
            GoHome,
        }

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

        protected override void Work(Helper helper) => Continue(helper, ChooseNext(helper));

        private void Continue(Helper helper, Next next)
        {
            if (next == Next.PickTarget)
            {
                Begin();
            }
            else if (next == Next.GoHome)
            {
                helper.SetJob(new ReturnHomeJob { owner = helper });
                helper.currentJob!.Begin();
            }
        }

        private Next ChooseNext(Helper helper)
        {
            if (target.OrNull() is not { } producer)
            {
                helper.Debug("harvest fail");
                return Next.PickTarget;
            }

            if (!targetHarvestPoint.IsAlive())
            {
                helper.Debug("harvest fail");
                return AfterHarvestPoint(helper, producer);
            }

            if (producer.harvestPoints.Count > 0 && !producer.harvestPoints.Contains(targetHarvestPoint!))
            {
                helper.Debug("harvest next item");
                PauseAfterHarvestPoint(helper, producer);
                return Next.CarryOn;
            }

            return producer.action.HasUser(helper) ? Harvest(helper, producer) : Walk(helper);
        }

        /// <summary>A method of its own, because its lambda would otherwise allocate in every frame.</summary>
        private void PauseAfterHarvestPoint(Helper helper, ProductionBuilding producer)
        {
            hasBegan = false;
            Pause(0.5f / helper.harvestSpeed, () => Continue(helper, AfterHarvestPoint(helper, producer)));
        }

        /// <summary>Continues with the next crop or product, or returns home after the last one.</summary>
        private static Next AfterHarvestPoint(Helper helper, ProductionBuilding producer) =>
            producer.IsAlive() && !producer.action.isActive && helper.inventory!.totalItems > 0 ? Next.GoHome : Next.PickTarget;

        private Next Harvest(Helper helper, ProductionBuilding producer)
        {
            if (!producer.hasProduct)
                return helper.inventory!.totalItems > 0 ? Next.GoHome : Next.PickTarget;
            if (!producer.IsHarvesting(helper))
                return Next.PickTarget;
            idleTime += Clock.Delta;
            return idleTime > MaxHarvestSeconds ? Next.GoHome : Next.CarryOn;
        }

        private Next Walk(Helper helper)
        {
            idleTime += Clock.Delta;
            if (idleTime <= MaxWalkSeconds)
                return Next.CarryOn;
            idleTime = 0;
            if (!helper.agent.IsWalking)
                unreachedPoints++;
            return unreachedPoints > 0 && helper.inventory!.totalItems > 0 ? Next.GoHome : Next.PickTarget;
        }

        private void Fail(string reason)
        {
            owner!.Debug(reason);
            Retry(RetryTime);
        }
    }
}
