/*
 * Tracks one play time mission per UTC day and turns its completion into flames. Play time is
 * added to the state that CurrentMission returns; once it reaches the goal, IssueCode stores a
 * code for the player and Redeem on the invite page pays for it. There is no scheduled reset:
 * CurrentMission replaces the state on first use each day, so code that touches the mission has to
 * go through it before reading player.Mission.
 */
using System.Security.Cryptography;
using Microsoft.AspNetCore.Http;

namespace Driftrow.Backend.Rewards;

/// <summary>Routes for the daily community mission: enough play time unlocks a code, which is redeemed on the invite page.</summary>
internal static class MissionRoutes
{
    private const string MissionId = "daily-play-time";
    /// <summary>
    /// Leaves out I, O, 0 and 1, which are easily confused when a code is typed by hand. Redeem
    /// upper-cases its input, so this must stay free of lower-case letters.
    /// </summary>
    private const string CodeAlphabet = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    private const int CodeLength = 8;

    public static void Map(RewardsRouter router)
    {
        // Asking for the last reset can itself cause it, because CurrentMission swaps in a new
        // state when the day has changed.
        router.Get("discord/shouldStartNewDay", r => new { lastReset = CurrentMission(r.Player, r.Now).Day.ToIsoString() });
        router.Post("discord/getUserMissions", List);
        router.Post("discord/code", IssueCode);
        router.Page("invite", _ => InvitePage("Paste the code from the game to collect today's flames."));
        router.Form("invite", Redeem);
    }

    /// <summary>Returns the player's mission state, resetting it first if the day has changed.</summary>
    public static MissionState CurrentMission(Player player, DateTimeOffset now) =>
        player.Mission.Day == now.StartOfDay() ? player.Mission : player.Mission = new MissionState { Day = now.StartOfDay() };

    /// <summary>
    /// The goal is in minutes and the play time in seconds: a goal of 15 needs 900. The call also
    /// brings player.Mission up to date, which List and IssueCode rely on when they read it
    /// directly afterwards.
    /// </summary>
    private static bool IsDone(RewardsRequest request) =>
        CurrentMission(request.Player, request.Now).PlaySeconds >= request.Catalog.Earning.MissionMinutes * 60;

    private static object List(RewardsRequest request)
    {
        var rules = request.Catalog.Earning;
        var mission = new
        {
            id = MissionId,
            name = "Daily play time",
            type = "PLAY_NATIVE_GAME",
            description = $"Play for {rules.MissionMinutes} minutes",
            category = "discord",
            parameters = new { gameId = request.Catalog.GameId, playTime = rules.MissionMinutes },
            categoryParameters = new { flames = rules.MissionFlames },
        };
        // The list stays empty until the goal is reached; after that its one entry tells whether
        // the flames were collected.
        object[] statuses = IsDone(request)
            ?
            [
                new
                {
                    id = request.Player.Id,
                    eventId = MissionId,
                    claimed = request.Player.Mission.IsClaimed,
                },
            ]
            : [];
        return new { discordEvents = new[] { mission }, allUserMissions = statuses };
    }

    private static object IssueCode(RewardsRequest request)
    {
        if (!IsDone(request))
            throw RequestRefusedException.Conflict("The mission is not done.");
        var mission = request.Player.Mission;
        // A code is created once per mission state, so repeated requests return the same one.
        if (mission.Code == "")
            mission.Code = request.Database.Store(
                SecretKind.MissionCode,
                RandomNumberGenerator.GetString(CodeAlphabet, CodeLength),
                request.Player.Id,
                TimeSpan.FromDays(1)
            );
        return new { code = mission.Code };
    }

    private static IResult Redeem(RewardsRequest request)
    {
        var code = request.Text("code").Trim().ToUpperInvariant();
        var player = request.Database.FindPlayer(SecretKind.MissionCode, code);
        // The player is found by the code alone, as the page does not read the request's own
        // player. Refreshing the mission comes next: a code issued at 23:00 UTC still has stored
        // lifetime after midnight, but the new day's state no longer holds it, so it is refused.
        // IsClaimed stops a second payment on the same day.
        if (player == null || CurrentMission(player, request.Now) is not { IsClaimed: false } mission || mission.Code != code)
            return InvitePage("That code is wrong, used or too old.", StatusCodes.Status400BadRequest);
        mission.IsClaimed = true;
        player.Flames += request.Catalog.Earning.MissionFlames;
        return Html.Page("Flames collected", Html.Of($"<p>You now have <b>{player.Flames}</b> flames. You can go back to the game.</p>"));
    }

    private static IResult InvitePage(string text, int status = StatusCodes.Status200OK) =>
        Html.Page(
            "Raft community",
            Html.Of(
                $"""
                <p>{text}</p><form method="post" action="">
                <input name="code" aria-label="Code" placeholder="Code" required autofocus><button>Collect</button></form>
                """
            ),
            status
        );
}
