using Driftrow.Content.Models.Animals;
using Driftrow.Content.Tables;
using Driftrow.Content.World;
using Moment = Driftrow.Content.Tables.TalkRow.TalkMoment;
using Task = Driftrow.Content.Tables.QuestRow.TaskKind;

namespace Driftrow.Content.Quests;

/// <summary>Builds a quest giver and its quest on a tile.</summary>
internal static class QuestGiver
{
    private const float BubbleHeight = 2.5f;
    private const float Radius = 0.45f;

    /// <summary>How long the player must stand in the ring, so that walking across does not start the dialogue.</summary>
    private const float WaitSeconds = 0.6f;

    /// <summary>Time for the player and the visitor to finish their lines before the visitor talks again.</summary>
    private const float PauseSeconds = 4;

    /// <summary>The quest giver faces halfway between the player and the camera.</summary>
    private static readonly Quaternion facing = Angles.Yaw(220);

    /// <summary>The quest giver stands in the tile's far right quarter, so that the central ring can be reached from all sides.</summary>
    private static readonly Vector3 visitorPosition = new(1.25f, 0, 0.95f);

    /// <param name="row">The quest.</param>
    /// <param name="tables">The tables with the quest's dialogue.</param>
    /// <param name="order">The tiles of the raft in the order of unlocking.</param>
    /// <param name="tiles">The scene's tiles, keyed by <see cref="TileRow.Tile"/>.</param>
    public static void Build(
        QuestRow row,
        QuestTables tables,
        IReadOnlyList<TileRow> order,
        IReadOnlyDictionary<string, WorldSegment> tiles
    )
    {
        var tile = tiles[order.First(tile => tile.Holds == row.At).Tile];
        var root = new SceneObject($"Quest {row.Quest}", tile.activeModel.Transform) { Transform = { LocalPosition = visitorPosition } };
        var zone = HutFrame.BuildRingZone<TriggerCustomAction>(
            root.Transform,
            -visitorPosition,
            "help",
            static ring =>
                ring.Add<CircleCollider>(static c =>
                {
                    c.IsTrigger = true;
                    c.Radius = PaySpot.MaxCenterZoneRadius;
                    c.Height = 2;
                    c.Center = Vector3.UnitY;
                })
        );
        zone.triggerActivationTime = WaitSeconds;
        var visitor = new SceneObject(row.Visitor, root.Transform) { Transform = { LocalRotation = facing } };
        WorkerModel.Of(QuestVisitors.All[row.Visitor]).Build(visitor.Transform);
        visitor.Add<CircleCollider>(static c => c.Radius = Radius);
        Sailor.AddCarriedStack(visitor.Transform);
        SpeechBubble.Build(visitor.Transform, BubbleHeight);
        var quest = visitor.Add<Quest>(q => Configure(q, row));
        var giver = visitor.Add<QuestCharacter>(c => Configure(c, quest, zone.Object, moment => tables.Lines(row, moment)));
        zone.actionEnter.AddPersistent(giver.OnInteract);
        // The player need not leave the ring and come back to hand over goods, nor for the reward.
        quest.onAssigned.AddPersistent(TalkAgain);
        quest.onProgressComplete.AddPersistent(TalkAgain);
        ReserveTile(tile, quest);
        AddTask(visitor, row, [.. row.EarlierTiles(order).Select(earlier => tiles[earlier.Tile])]);
        VisitorExit.Add(giver, root.Transform);
        QuestSign.Build(giver, root.Transform);
        visitor.Add<HideThoughtOnApproach>();

        void TalkAgain() =>
            giver.After(
                PauseSeconds,
                () =>
                {
                    if (quest.completed || CarriesGoodsFor(row))
                        zone.Restart();
                }
            );
    }

    private static bool CarriesGoodsFor(QuestRow row) =>
        row.Task == Task.Bring && Player.instance?.inventory?.GetResource(Enum.Parse<ResourceManager.Type>(row.What)) > 0;

    /// <summary>Until the quest is over, no shark breaks the tile and no golden tool covers the ring.</summary>
    private static void ReserveTile(WorldSegment tile, Quest quest)
    {
        var afterwards = (tile.sharkIgnoreOverride, tile.goldenToolIgnoresSegment);
        void Refresh() =>
            (tile.sharkIgnoreOverride, tile.goldenToolIgnoresSegment) = quest.completedAndCollected ? afterwards : (true, true);
        tile.sharkIgnoreOverride = true;
        tile.goldenToolIgnoresSegment = true;
        quest.onComplete.AddPersistent(Refresh);
        quest.onStartCompleted.AddPersistent(Refresh);
    }

    private static void Configure(Quest quest, QuestRow row)
    {
        quest.id = row.Quest;
        quest.title = row.Title;
        quest.progressTargetValue = row.Amount;
        quest.progressSuffix = "";
        quest.icon = row.Icon;
        quest.reward = new Reward { type = Reward.Type.MONEY, amount = row.Reward };
    }

    private static void Configure(QuestCharacter giver, Quest quest, SceneObject zone, Func<Moment, List<string>> lines)
    {
        giver.quest = quest;
        giver.interactionPoint = zone;
        giver.dialogOnAssign = lines(Moment.Offer);
        giver.dialogWhenAssigned = lines(Moment.Reminder);
        giver.dialogAfterReward = lines(Moment.Farewell);
        giver.playerDialogAfterAssign = lines(Moment.Accepted);
        giver.playerDialogWhenCompleted = lines(Moment.Done);
        giver.playerDialogAfterReward = lines(Moment.Parted);
        giver.randomThoughtsBeforeAssigned = lines(Moment.Before);
        giver.randomThoughtsWhileAssigned = lines(Moment.During);
        giver.randomThoughtsAfterCompleted = lines(Moment.After);
    }

    private static void AddTask(SceneObject visitor, QuestRow row, List<WorldSegment> earlier)
    {
        if (row.IsSearch)
        {
            // Spread the items evenly over the earlier tiles, so that the player has to search.
            var floors = Enumerable.Range(0, row.Amount).Select(i => earlier[i * earlier.Count / row.Amount].activeModel.Transform);
            visitor.Add<QuestHelperCollectItems>(h =>
            {
                h.spawnType =
                    row.Task == Task.Find
                        ? QuestHelperCollectItems.SpawnType.ITEMS_SPAWN_ON_ASSIGN
                        : QuestHelperCollectItems.SpawnType.ITEMS_ALWAYS_PRESENT;
                h.items = [.. floors.Select((floor, i) => LostItems.Build(row.What, floor, i, isHidden: row.Task == Task.Find))];
            });
            return;
        }

        visitor.Add<QuestHelperCollectResources>(h =>
        {
            h.resource = Enum.Parse<ResourceManager.Type>(row.What);
            h.collectionType =
                row.Task == Task.Bring
                    ? QuestHelperCollectResources.CollectionType.GIVE_TO_QUEST_CHARACTER
                    : QuestHelperCollectResources.CollectionType.HAVE_IN_INVENTORY;
        });
    }
}
