namespace Driftrow.Content.Tutorial;

/// <summary>Creates the tutorial's steps after the raft is built, since they refer to objects on it.</summary>
internal sealed class TutorialSetup : Component
{
    protected override void OnCreated()
    {
        List<FTUEManager.FTUEEvent> steps = [.. TutorialScript.CreateSteps()];
        // Hide the skins button during the tutorial.
        if (UIHudScreen.instance?.Get<Canvas>()?.Find<Button>("Skins") is { } skins)
            steps.ForEach(step => step.objectsToDeactivate.Add(skins.Object));
        foreach (var step in steps.TakeWhile(static step => step.eventName != TutorialScript.FirstMenuStep))
            step.onOnboardingEventStart.AddPersistent(static () => SetMenusEnabled(false));
        steps
            .Find(static step => step.eventName == TutorialScript.FirstMenuStep)!
            .onOnboardingEventStart.AddPersistent(static () => SetMenusEnabled(true));
        Get<FTUEManager>()!.onBoardingEvents = steps;
    }

    /// <summary>Enables or disables hut menus, which would hide the targets of the first steps. Selling works either way.</summary>
    private static void SetMenusEnabled(bool on)
    {
        foreach (var zone in Engine.Scenes.FindAll<TriggerBuildingMenu>())
            zone.Enabled = on;
    }
}
