namespace Driftrow.Content.Quests;

/// <summary>Ends a visitor's idle thought when the player comes to talk, since a bubble in use would swallow the offer.</summary>
internal sealed class EndThoughtForTalk : Component
{
    private const float TalkDistance = 1.8f;

    private QuestCharacter visitor = null!;
    private bool isEnding;

    private bool IsPlayerInRing =>
        Player.instance is { } player
        && Vector3.Distance(player.Transform.Position, visitor.interactionPoint.Transform.Position) < TalkDistance;

    protected override void OnCreated()
    {
        visitor = Get<QuestCharacter>()!;
        // The same for a reminder, which would swallow the farewell.
        visitor.quest.onComplete.Add(() =>
        {
            if (visitor.thoughts is { visible: true } bubble)
                bubble.Hide();
        });
    }

    protected override void OnFrame()
    {
        var isInTheWay = visitor.thoughts is { visible: true, speechQuip.ActiveSelf: false } && IsPlayerInRing;
        if (isInTheWay && !isEnding)
            visitor.thoughts!.Hide();
        isEnding = isInTheWay;
    }
}
