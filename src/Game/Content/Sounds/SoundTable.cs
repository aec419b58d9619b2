using static SoundManager.SoundEventType;

namespace Driftrow.Content.Sounds;

/// <summary>The clips of each sound event. Their loudness is baked into the files, so all play at full volume.</summary>
public static class SoundTable
{
    /// <summary>Each event's file name and number of variants. With several variants, the files are numbered from 1.</summary>
    private static readonly (SoundManager.SoundEventType Kind, string File, int Variants)[] rows =
    [
        (BUILD_RAFT, "build-raft", 1),
        (CHOP_TREE, "chop-tree", 4),
        (COIN_COUNT, "coin-count", 5),
        (HIT_SHARK, "hit-shark", 3),
        (CLICK, "click", 1),
        (WINDOW_SHOW, "window-show", 1),
        (WINDOW_HIDE, "window-hide", 1),
        (SELL, "sell", 1),
        (SELL_WOOD, "sell-wood", 2),
        (SHARK_BITE, "shark-bite", 1),
        (SHARK_POOF, "shark-poof", 1),
        (TREE_FULLY_GROWN, "tree-fully-grown", 1),
        (HARVEST, "harvest", 3),
        (AMBIENT, "ambient", 1),
        (FOOTSTEPS, "footsteps", 2),
    ];

    public static List<SoundManager.SoundEvent> Load() =>
        [
            .. from row in rows
            from number in Enumerable.Range(1, row.Variants)
            let file = row.Variants == 1 ? row.File : $"{row.File}-{number}"
            select new SoundManager.SoundEvent { soundEventType = row.Kind, sound = AudioClip.Load("sounds/" + file) },
        ];
}
