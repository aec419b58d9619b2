/*
 * Turns a seed into a set of remote values that differ from the shipped ones, as a dictionary from
 * value name to replacement text. A name missing from the result was simply not drawn.
 */
namespace Driftrow.Playtest.Restless;

/// <summary>Remote values other than the shipped ones, which the publisher may set at any time.</summary>
internal static class RemoteValueChanges
{
    /// <summary>
    /// Names must be unique, since ToDictionary throws on a repeated key.
    /// </summary>
    private static readonly (string Name, string[] Values)[] alternatives =
    [
        ("INTERSTITIAL_AD_TIME_INTERVAL", ["-1", "0", "60"]),
        ("TIME_TO_FIRST_INTERSTITIAL", ["-1", "0", "60"]),
        ("AD_FREQUENCY_INTERVAL", ["-1", "0", "3"]),
        ("RV_RESET_INT_QUEUE", ["false"]),
        ("BANNER_ACTIVE", ["false"]),
        ("useShopBlackboards", ["true"]),
        ("allowMassSaleOfflineEarnings", ["false"]),
        ("playerInventorySize", ["0", "10", "25"]),
        ("useUniversalGoldenHarvest", ["true"]),
        ("useInWorldDoubleBar", ["false"]),
        ("Use_hidden_loot_animal_price", ["true"]),
        ("Allow_shop_swapping", ["true"]),
        ("Loot_animal_spawn_interval", ["-16", "0", "600"]),
        ("Loot_animal_time_added_when_watched", ["-100", "0"]),
        ("use_unlock_hint", ["true"]),
        ("RATEME_INTERVAL", ["-1", "0"]),
    ];

    /// <summary>Changes about half of the values; the seed selects which.</summary>
    public static Dictionary<string, string> Pick(int seed)
    {
        // The query runs lazily, so an entry's coin toss is followed at once by the draw of its
        // value. Inserting or reordering entries therefore changes what a given seed yields.
        var random = new Random(seed);
        return alternatives
            .Where(_ => random.Next(2) == 0)
            .ToDictionary(static value => value.Name, value => value.Values[random.Next(value.Values.Length)]);
    }
}
