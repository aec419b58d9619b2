/*
 * Pairs the name of each effect with a target loudness and a function that synthesises it, without
 * making any sound itself. Effects yields these entries one by one, and Variants expands a single
 * recipe into several numbered entries. A recipe runs only when the caller invokes its delegate
 * with a Random. The loudness travels beside the recipe as plain data and is not passed to it, so
 * changing a level here leaves the synthesis untouched.
 */
using Driftrow.SoundMaker.Synth;

namespace Driftrow.SoundMaker;

/// <summary>
/// Lists every sound file with its name, target loudness and recipe. Frequent sounds are quieter, so that the game can play every file at
/// full volume.
/// </summary>
internal static class SoundCatalog
{
    /// <summary>
    /// Target loudness of the ambient loop in decibels, measured like an effect's, at its loudest moment; its average is some 4 dB lower. The
    /// mixer lowers loops by a further 10 dB.
    /// </summary>
    public const double AmbienceLoudness = -16;

    public const double SeaGain = 0.9;

    /// <summary>
    /// Less negative is louder: -26 lies 5 dB under -21, which is about 0.56 times the amplitude.
    /// </summary>
    private const double EventLoudness = -21,
        FrequentLoudness = -26,
        LoopedEventLoudness = -17,
        ContinuousLoudness = -23;

    /// <summary>
    /// Being an iterator, this builds entries only while it is enumerated, and each new enumeration
    /// starts again with fresh entries.
    /// </summary>
    public static IEnumerable<(string Name, double Loudness, Func<Random, Track> Recipe)> Effects()
    {
        yield return ("build-raft", EventLoudness, Recipes.BuildRaft);
        yield return ("sell", EventLoudness, Recipes.Sell);
        yield return ("shark-poof", EventLoudness, Recipes.SharkPoof);
        yield return ("shark-leap", EventLoudness, Recipes.SharkLeap);
        yield return ("loot-animal", EventLoudness, Recipes.LootAnimal);
        yield return ("golden-tool", EventLoudness, Recipes.GoldenTool);
        yield return ("tree-fully-grown", EventLoudness, Recipes.TreeFullyGrown);
        yield return ("cast", FrequentLoudness, SeaGameRecipes.Cast);
        yield return ("reel", FrequentLoudness, SeaGameRecipes.Reel);
        // The entry name differs from the recipe's: Plunge mixes a splash with a tone that falls
        // from 260 to 90 Hz.
        yield return ("splash", EventLoudness, SeaGameRecipes.Plunge);
        yield return ("bubbles", FrequentLoudness, SeaGameRecipes.Bubbles);
        yield return ("win", EventLoudness, SeaGameRecipes.Win);
        // Catch picks its note from an array of three by variant index, so a count above 3 would
        // make the recipe throw when it runs.
        foreach (var sound in Variants("catch", 3, FrequentLoudness, SeaGameRecipes.Catch))
            yield return sound;
        yield return ("window-show", FrequentLoudness, Recipes.WindowShow);
        yield return ("window-hide", FrequentLoudness, Recipes.WindowHide);
        yield return ("click", FrequentLoudness, Recipes.Click);
        yield return ("net-whirl", LoopedEventLoudness, DeckGameRecipes.NetWhirl);
        yield return ("sizzle", ContinuousLoudness, DeckGameRecipes.Sizzle);
        yield return ("boil", LoopedEventLoudness, DeckGameRecipes.Boil);
        yield return ("chop", FrequentLoudness, DeckGameRecipes.ChopFood);
        yield return ("slide", FrequentLoudness, DeckGameRecipes.BoardSlide);
        yield return ("rustle", FrequentLoudness, DeckGameRecipes.TreeRustle);
        yield return ("thud", FrequentLoudness, DeckGameRecipes.Thud);
        yield return ("shark-bite", LoopedEventLoudness, Recipes.SharkBite);
        foreach (var sound in Variants("hit-shark", 3, EventLoudness, Recipes.HitShark))
            yield return sound;
        yield return ("pig-burst", EventLoudness, PiggyBankRecipes.Shatter);
        foreach (var sound in Variants("pig-crack", 4, FrequentLoudness, PiggyBankRecipes.Crack))
            yield return sound;
        foreach (var sound in Variants("sell-wood", 2, FrequentLoudness, Recipes.SellWood))
            yield return sound;
        foreach (var sound in Variants("harvest", 3, FrequentLoudness, Recipes.Harvest))
            yield return sound;
        foreach (var sound in Variants("chop-tree", 4, FrequentLoudness, Recipes.ChopTree))
            yield return sound;
        // CoinCount takes no Random, so the lambda drops it and passes only the variant.
        foreach (var sound in Variants("coin-count", 5, FrequentLoudness, (_, variant) => Recipes.CoinCount(variant)))
            yield return sound;
        // The variant is ignored here: both entries call Footsteps with the same 0.3, so only the
        // random numbers can make them differ.
        foreach (var sound in Variants("footsteps", 2, ContinuousLoudness, (random, _) => Recipes.Footsteps(random, 0.3)))
            yield return sound;
    }

    /// <summary>
    /// Names count from 1 but recipes receive an index from 0: "catch" with a count of 3 gives
    /// catch-1 to catch-3, called with 0 to 2. Each delegate captures its own i, so it keeps the
    /// right variant even when it is invoked after the enumeration has moved on.
    /// </summary>
    private static IEnumerable<(string, double, Func<Random, Track>)> Variants(
        string name,
        int count,
        double loudness,
        Func<Random, int, Track> recipe
    ) => Enumerable.Range(0, count).Select(i => ($"{name}-{i + 1}", loudness, (Func<Random, Track>)(random => recipe(random, i))));
}
