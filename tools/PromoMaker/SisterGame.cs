/*
 * Holds the fixed list of games from which the pages, artwork, films and store list are made. Each
 * entry combines display texts, icon names, gradient colours and a factory for its film. Id and
 * BundleId are computed from Name, so a name also determines folders, file names and tracking
 * URLs.
 */
using Driftrow.PromoMaker.Films;

namespace Driftrow.PromoMaker;

/// <summary>One of the publisher's other games.</summary>
/// <param name="Icon">The name of its icon in assets/icons; <paramref name="BannerIcons"/> names two more icons for the banner.</param>
/// <param name="TopColor">The top colour of its background gradient.</param>
internal sealed record SisterGame(
    string Name,
    string Genre,
    string Slogan,
    string Icon,
    string[] BannerIcons,
    string TopColor,
    string BottomColor,
    string TextColor,
    Func<Film> CreateFilm
)
{
    /// <summary>
    /// The order here is the order of the cards and of the store list. Films are given as
    /// delegates, so building the list creates none of them.
    /// </summary>
    public static IReadOnlyList<SisterGame> All { get; } =
    [
        new(
            "Kelpkettle",
            "Cooking",
            "Stir up a feast at sea!",
            "pan",
            ["carrot", "lobster"],
            "#FFE29A",
            "#FF9A52",
            "#7A2E12",
            () => new CookingFilm()
        ),
        new(
            "Gullpost",
            "Deliveries",
            "No island is too far!",
            "letter",
            ["box", "island"],
            "#C9F0FF",
            "#62B4F5",
            "#143F78",
            () => new DeliveryFilm()
        ),
        new(
            "Lanternreef",
            "Diving",
            "Light up the deep!",
            "diving",
            ["bigfish", "octopus"],
            "#A6F5E2",
            "#2FBDC4",
            "#0A4653",
            () => new DivingFilm()
        ),
        new(
            "Crabcanter",
            "Racing",
            "Sideways to victory!",
            "crab",
            ["lightning", "trophy"],
            "#FFE3D6",
            "#FF93A2",
            "#7D1B3A",
            () => new RacingFilm()
        ),
        new(
            "Mangomill",
            "Farming",
            "Grow the sweetest farm!",
            "mango",
            ["banana", "basket"],
            "#EEF9A8",
            "#7FD05A",
            "#24511A",
            () => new FarmingFilm()
        ),
        new(
            "Pearlpeak",
            "Puzzles",
            "Match your way to the top!",
            "pearl",
            ["gem", "crown"],
            "#F1DEFF",
            "#B195F5",
            "#3E2380",
            () => new PuzzleFilm()
        ),
    ];

    /// <summary>
    /// Must be unique, since it names the game's output folder. Renaming a game also affects the
    /// command-line argument and the entries in Pages.splitGames. The invariant conversion gives
    /// the same result under any system language.
    /// </summary>
    public string Id => Name.ToLowerInvariant();

    /// <summary>
    /// Follows Id, so Kelpkettle's ends in kelpkettle. It names the store icon and identifies the
    /// game in page attributes.
    /// </summary>
    public string BundleId => $"com.vexmoor.{Id}";
}
