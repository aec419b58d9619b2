/*
 * Pairs each sound name with a loudness level and a recipe that creates the track from a random
 * generator. SingleSounds yields the entries lazily, and no recipe runs until the consumer calls
 * it. Sounds with several versions go through Variants, which numbers the names and passes each
 * recipe its index.
 */
using Driftrow.SoundMaker.Synth;

namespace Driftrow.SoundMaker;

/// <summary>
/// Lists every sound file with its name, target loudness and recipe. Frequent sounds are quieter, so that the game can play every file at
/// full volume.
/// </summary>
internal static class Catalogue
{
    /// <summary>Target loudness of the ambient loop in decibels. The mixer lowers loops by a further 10 dB.</summary>
    public const double Ambience = -24;

    public const double SeaShare = 0.9;

    /// <summary>
    /// Values nearer zero are louder: Common lies 5 dB below Event, about 0.56 times the amplitude.
    /// Loops start higher to make up for the mixer's 10 dB cut, which leaves LoopedEvent at -27 and
    /// Constant at -33.
    /// </summary>
    private const double Event = -21,
        Common = -26,
        LoopedEvent = -17,
        Constant = -23;

    public static IEnumerable<(string Name, double Loudness, Func<Random, Track> Recipe)> SingleSounds()
    {
        yield return ("build-raft", Event, Recipes.BuildRaft);
        yield return ("sell", Event, Recipes.Sell);
        yield return ("shark-poof", Event, Recipes.SharkPoof);
        yield return ("shark-leap", Event, Recipes.SharkLeap);
        yield return ("loot-animal", Event, Recipes.LootAnimal);
        yield return ("golden-tool", Event, Recipes.GoldenTool);
        yield return ("tree-fully-grown", Event, Recipes.TreeFullyGrown);
        yield return ("cast", Common, SeaGameRecipes.Cast);
        yield return ("reel", Common, SeaGameRecipes.Reel);
        yield return ("splash", Event, SeaGameRecipes.Plunge);
        yield return ("bubbles", Common, SeaGameRecipes.Bubbles);
        yield return ("win", Event, SeaGameRecipes.Win);
        foreach (var made in Variants("catch", 3, Common, SeaGameRecipes.Catch))
            yield return made;
        yield return ("window-show", Common, Recipes.WindowShow);
        yield return ("window-hide", Common, Recipes.WindowHide);
        yield return ("click", Common, Recipes.Click);
        yield return ("net-whirl", LoopedEvent, DeckGameRecipes.NetWhirl);
        yield return ("sizzle", Constant, DeckGameRecipes.Sizzle);
        yield return ("boil", LoopedEvent, DeckGameRecipes.Boil);
        yield return ("chop", Common, DeckGameRecipes.ChopFood);
        yield return ("slide", Common, DeckGameRecipes.BoardSlide);
        yield return ("rustle", Common, DeckGameRecipes.TreeRustle);
        yield return ("thud", Common, DeckGameRecipes.Thud);
        yield return ("shark-bite", LoopedEvent, Recipes.SharkBite);
        foreach (var made in Variants("hit-shark", 3, Event, Recipes.HitShark))
            yield return made;
        yield return ("pig-burst", Event, PiggyBankRecipes.Shatter);
        // The index selects from PiggyBankRecipes' six notes, so the count may not exceed six.
        foreach (var made in Variants("pig-crack", 4, Common, PiggyBankRecipes.Crack))
            yield return made;
        foreach (var made in Variants("sell-wood", 2, Common, Recipes.SellWood))
            yield return made;
        foreach (var made in Variants("harvest", 3, Common, Recipes.Harvest))
            yield return made;
        // The count equals the number of notes in ChopTree's array; a fifth variant would index
        // past its end. Harvest's three variants are bound in the same way.
        foreach (var made in Variants("chop-tree", 4, Common, Recipes.ChopTree))
            yield return made;
        // CoinCount uses no randomness, so the generator is dropped and only the index, 0 to 4,
        // picks the note.
        foreach (var made in Variants("coin-count", 5, Common, (_, variant) => Recipes.CoinCount(variant)))
            yield return made;
        // Footsteps takes no index, so the two loops differ only through their random generators.
        // Eight steps of 0.3 s make a loop of 2.4 s.
        foreach (var made in Variants("footsteps", 2, Constant, (chance, _) => Recipes.Footsteps(chance, 0.3)))
            yield return made;
    }

    /// <summary>
    /// Names count from one but recipes from zero: chop-tree-1 is made with variant 0. Each lambda
    /// captures its own i, so it keeps the right index when it is called later.
    /// </summary>
    private static IEnumerable<(string, double, Func<Random, Track>)> Variants(
        string name,
        int count,
        double loudness,
        Func<Random, int, Track> recipe
    ) => Enumerable.Range(0, count).Select(i => ($"{name}-{i + 1}", loudness, (Func<Random, Track>)(chance => recipe(chance, i))));
}
