public sealed partial class WarehouseBuilding
{
    // Spawning helpers and accepting their deliveries.
    public sealed partial class Collection
    {
        public void AddHelper()
        {
            var helper = warehouse.helperTemplate.Build<Helper>(
                null,
                made =>
                {
                    made.home = warehouse;
                    made.collection = this;
                }
            );
            // Read before UpdateHelperSpeed scales the new helper. Later updates multiply these
            // base values again, so the factors don't compound.
            originalHelperSpeed = helper.speed;
            originalHelperHarvestSpeed = helper.GetHarvestSpeed(resource);
            // While the scene is starting, the walkable surface may not exist yet.
            if (!helper.agent.Warp(warehouse.spawnPoint.Position))
                helper.Transform.Position = warehouse.spawnPoint.Position;
            // Must come before UpdateHelperSpeed, which scales only listed helpers. IsOurHelper
            // also searches this list, so an unlisted helper could not deposit.
            spawnedHelpers.Add(helper);
            UpdateHelperSpeed();
            if (isOnBoardingHelper)
                warehouse.isHelperOnboardingComplete = true;
        }

        /// <summary>Applies the upgrade level to the helpers' speeds and the warehouse's capacity.</summary>
        public void UpdateHelperSpeed()
        {
            // A temporary boost that caps the speed but not the level. At level 45 it is -6, so
            // GetAffect computes with 39: 100 + 5 * 39 = 295, a factor of 2.95. Up to level 39 it
            // is 0.
            upgrade.levelBoost = Math.Min(0, FastestLevel - upgrade.level);
            var factor = upgrade.GetAffect() / 100;
            // Reset before maxAmount is read below, because GetAffect2 uses the boost too.
            // Capacity thus keeps growing past the speed cap: at level 45 it is 100 + 50 * 45 =
            // 2350.
            upgrade.levelBoost = 0;
            foreach (var helper in spawnedHelpers)
            {
                helper.speed = originalHelperSpeed * factor;
                helper.harvestSpeed = originalHelperHarvestSpeed * factor;
            }

            warehouse.inventory.SetLimit(resource, maxAmount);
        }

        public void EnableDepositAction() => depositAction.Resume();

        public bool AllowUseDeposit(BaseCharacter user) =>
            user is Helper { inventory.totalItems: > 0 } helper && helper.collection == this && warehouse.IsOurHelper(helper);

        /// <summary>Moves as much of the helper's load as fits into the warehouse. The helper keeps the rest.</summary>
        public void BeginDeposit(BaseCharacter user)
        {
            if (user is not Helper { inventory: { contents.Count: > 0 } load } helper || !warehouse.IsOurHelper(helper))
                return;
            warehouse.onHelperDeposit.Invoke();
            var taken = new List<Inventory.Consumption>();
            foreach (var item in load.contents)
            {
                // Stock can exceed the capacity, for example when a reset lowers the level, so
                // negative space counts as zero.
                var freeSpace = Math.Max(0, maxAmount - warehouse.inventory.GetResource(item.resource));
                // Cancelling doesn't end the loop; what fits is still taken. With capacity 100,
                // stock 90 and a load of 25, 10 are delivered and 15 stay with the helper.
                if (item.amount > freeSpace)
                    depositAction.Cancel();
                if (Math.Min(item.amount, freeSpace) is var amount and > 0)
                    taken.Add(new Inventory.Consumption(item.resource, amount));
            }

            if (taken.Count == 0)
                return;
            // Moved only after the loop, since consuming the load while enumerating its contents
            // would change the list being read.
            taken.ForEach(item => warehouse.inventory.AddResource(item.resource, item.amount));
            load.ConsumeResources(taken, warehouse.Transform.Position);
        }

        public bool isInventoryFull(ResourceManager.Type resource) => warehouse.inventory.GetResource(resource) >= maxAmount;

        /// <summary>Re-enables deposits once there is room again; a delivery that didn't fit disables them.</summary>
        internal void ResumeDepositsIfNotFull()
        {
            if (!depositAction.isActive && !isInventoryFull(resource))
                EnableDepositAction();
        }

        internal void ProduceOffline(float hours)
        {
            warehouse.inventory.SetLimit(resource, maxAmount);
            // A full capacity takes four hours: at level 0, two hours make 100 / 4 * 2 = 50.
            // Fractions are dropped, and the result is not capped here.
            var made = (int)MathF.Floor(maxAmount / offlineHoursToFullCapacity * hours);
            if (made > 0)
                warehouse.inventory.AddResource(resource, made);
            EngineLog.Info($"made {made} {resource} offline");
        }
    }
}
