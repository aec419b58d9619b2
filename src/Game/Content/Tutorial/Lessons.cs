namespace Driftrow.Content.Tutorial;

/// <summary>Gives the tutorial its steps once the raft stands, since they point to things on it.</summary>
internal sealed class Lessons : Component
{
    protected override void OnCreated()
    {
        List<FTUEManager.FTUEEvent> steps = [.. Script.Write()];
        // New clothes can wait.
        if (UIHudScreen.instance?.Get<Canvas>()?.Find<Button>("Skins") is { } skins) steps.ForEach(step => step.objectsToDeactivate.Add(skins.Object));
        foreach (var step in steps.TakeWhile(static step => step.eventName != Script.FirstMenu)) step.onOnboardingEventStart.Wire(static () => LetMenusOpen(false));
        steps.Find(static step => step.eventName == Script.FirstMenu)!.onOnboardingEventStart.Wire(static () => LetMenusOpen(true));
        Get<FTUEManager>()!.onBoardingEvents = steps;
    }

    /// <summary>A market buys all the same, but a menu would hide what the first steps speak of.</summary>
    private static void LetMenusOpen(bool on)
    {
        foreach (var zone in Engine.Scenes.FindAll<TriggerBuildingMenu>()) zone.Enabled = on;
    }
}
