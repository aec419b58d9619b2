public sealed partial class CraftBuilding
{
    // Depositing input, and producing and handing out output.
    public sealed partial class Craftable
    {
        private Inventory Stock => building.inventory;

        /// <summary>Whether the player has anything to bring or to fetch.</summary>
        public bool AllowUseDeposit(BaseCharacter user)
        {
            if (isUnlocked)
                return user is Player { inventory: { } carried } && (carried.totalItems > 0 || Stock.GetResource(outputResource) > 0);
            if (user is Player)
                OnboardingEventManager.BeginEvent("FIRST_CRAFT_VISIT", "", 0);
            return false;
        }

        /// <summary>Takes all the input that the player carries, and hands out the output when the deposit animation ends.</summary>
        public void BeginDeposit(BaseCharacter user)
        {
            if (isUnlocked && user is Player player && !TakeInput(player))
                HandOut(player);
        }

        /// <returns>Whether the player carried any input. If so, the output is handed out when the deposit animation ends.</returns>
        internal bool TakeInput(Player player)
        {
            if (!isUnlocked || player.inventory is not { } carried)
                return false;
            var input = carried.GetResource(inputResource.resource);
            if (input == 0)
                return false;

            Stock.AddResource(inputResource.resource, input);
            // Craft first: the animation's callback runs immediately if there are no items to animate.
            Craft();
            carried.ConsumeResource(inputResource.resource, input, building.Transform.Position, playHaptics: true, () => HandOut(player));
            return true;
        }

        internal void ProduceIdle(float seconds)
        {
            idleProductionTimer += seconds;
            if (idleProductionTimer <= idleProductionTime)
                return;
            idleProductionTimer = 0;
            if (Stock.GetResource(outputResource) < capacity)
                Stock.AddResource(outputResource, 1);
        }

        internal void ProduceOffline(float hours)
        {
            var held = Stock.GetResource(outputResource);
            // Uses the base production time: speed upgrades apply only while the game runs.
            var made = (int)MathF.Floor(60 / (outputData?.idleProductionTime ?? 60) * hours);
            var added = Math.Max(0, Math.Min(held + made, capacity) - held);
            if (added > 0)
                Stock.AddResource(outputResource, added);
            EngineLog.Info($"crafter made {added} {outputResource} offline");
        }

        private void Craft()
        {
            var batches = Stock.GetResource(inputResource.resource) / Math.Max(1, inputResource.amount);
            if (batches == 0)
                return;
            Stock.AddResource(outputResource, batches);
            if (animationSequence.Length > 0)
                building.modelAnimator.OrNull()?.Play(animationSequence, at: 0);
            Stock.ConsumeResource(inputResource.resource, batches * inputResource.amount);
        }

        /// <summary>Gives the player as much of the output as it can carry; the rest stays.</summary>
        internal void HandOut(Player player)
        {
            var ready = Stock.GetResource(outputResource);
            if (ready == 0 || player.inventory is not { } carried)
                return;
            var (_, excess) = carried.AddResource(outputResource, ready);
            var taken = ready - (int)MathF.Abs(excess);
            if (taken <= 0)
                return;
            OnboardingEventManager.BeginEvent("FIRST_CRAFT", "", 0);
            Stock.ConsumeResource(outputResource, taken);
            building.PlayHandOutEffect(outputResource, taken, player);
        }
    }
}
