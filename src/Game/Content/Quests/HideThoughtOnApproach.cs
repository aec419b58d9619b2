namespace Driftrow.Content.Quests;

/// <summary>Hides a quest giver's thought bubble when the player comes to talk, since a visible bubble would block the offer.</summary>
internal sealed class HideThoughtOnApproach : Component
{
    private const float TalkDistance = 1.8f;

    private QuestCharacter visitor = null!;
    private bool isHiding;

    private bool IsPlayerInRing =>
        Player.instance is { } player
        && Vector3.Distance(player.Transform.Position, visitor.interactionPoint.Transform.Position) < TalkDistance;

    protected override void OnCreated()
    {
        visitor = Get<QuestCharacter>()!;
        // Likewise, a visible reminder would block the farewell.
        visitor.quest.onComplete.Add(() =>
        {
            if (visitor.thoughts is { visible: true } bubble)
                bubble.Hide();
        });
    }

    protected override void OnFrame()
    {
        var blocksOffer = visitor.thoughts is { visible: true, speechQuip.ActiveSelf: false } && IsPlayerInRing;
        if (blocksOffer && !isHiding)
            visitor.thoughts!.Hide();
        isHiding = blocksOffer;
    }
}
