namespace Driftrow.Content.Tutorial;

/// <summary>Gives the tutorial its steps once the raft stands, since they point to things on it.</summary>
internal sealed class TutorialSetup : Component
{
    protected override void OnCreated()
    {
        List<FTUEManager.FTUEEvent> steps = [.. TutorialScript.Write()];
        // New clothes can wait.
        if (UIHudScreen.instance?.Get<Canvas>()?.Find<Button>("Skins") is { } skins)
            steps.ForEach(step => step.objectsToDeactivate.Add(skins.Object));
        foreach (var step in steps.TakeWhile(static step => step.eventName != TutorialScript.FirstMenu))
            step.onOnboardingEventStart.AddPersistent(static () => LetMenusOpen(false));
        steps
            .Find(static step => step.eventName == TutorialScript.FirstMenu)!
            .onOnboardingEventStart.AddPersistent(static () => LetMenusOpen(true));
        Get<FTUEManager>()!.onBoardingEvents = steps;
    }

    /// <summary>A market buys all the same, but a menu would hide what the first steps speak of.</summary>
    private static void LetMenusOpen(bool on)
    {
        foreach (var zone in Engine.Scenes.FindAll<TriggerBuildingMenu>())
            zone.Enabled = on;
    }
}
