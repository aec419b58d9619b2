/*
 * Serves the avatars from the catalog's list and two properties of the player: the set of bought
 * ids and the selected id. The first avatar in the catalog is the default, which Owns grants to
 * everyone and Selected falls back to, so the list must not be empty. Buy and Select change the
 * player in memory, and the router saves it afterwards.
 */
namespace Driftrow.Backend.Rewards;

/// <summary>Routes for listing, buying and selecting avatars.</summary>
internal static class AvatarRoutes
{
    public static void Map(RewardsRouter router)
    {
        router.Get("avatars", r => r.Catalog.Avatars.Select(Describe));
        router.Get("avatars/user", r => r.Catalog.Avatars.Where(avatar => Owns(r, avatar)).Select(Describe));
        router.Get("avatars/user/selected", r => Describe(Selected(r.Catalog, r.Player)));
        router.Post("avatars/buy", Buy);
        router.Post("avatars/select/{id}", Select);
    }

    public static bool Owns(RewardsRequest request, Avatar avatar) =>
        request.Player.Avatars.Contains(avatar.Id) || avatar == request.Catalog.Avatars[0];

    public static Avatar Selected(RewardsCatalog catalog, Player player) =>
        catalog.Avatars.FirstOrDefault(a => a.Id == player.SelectedAvatar) ?? catalog.Avatars[0];

    public static object Describe(Avatar avatar) =>
        new
        {
            id = avatar.Id,
            name = avatar.Name,
            imageUrl = RewardsAddresses.Picture(avatar.Picture),
            price = avatar.Price,
        };

    private static object Buy(RewardsRequest request)
    {
        var player = request.Account;
        var avatar = Find(request, request.Text("avatarId"));
        if (Owns(request, avatar))
            throw RequestRefusedException.Conflict("The avatar is owned already.");
        // Throws when the balance is too low, so it comes before the avatar is added.
        player.Charge(avatar.Price);
        player.Avatars.Add(avatar.Id);
        return Describe(avatar);
    }

    private static object Select(RewardsRequest request)
    {
        var avatar = Find(request, request.Route("id"));
        if (!Owns(request, avatar))
            throw RequestRefusedException.Forbidden("The avatar is not owned.");
        request.Player.SelectedAvatar = avatar.Id;
        return Describe(avatar);
    }

    /// <summary>
    /// Ignores case, but callers store the catalog's own spelling of the id, because Owns and
    /// Selected compare it exactly.
    /// </summary>
    private static Avatar Find(RewardsRequest request, string id) =>
        request.Catalog.Avatars.FirstOrDefault(a => a.Id.Equals(id, StringComparison.OrdinalIgnoreCase))
        ?? throw RequestRefusedException.NotFound("avatar");
}
