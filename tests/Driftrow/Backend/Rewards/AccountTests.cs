/*
 * Checks how players of the make-believe rewards service come into being, sign in, keep their
 * accounts and lose them. Each test drives a RewardsServer over HTTP: it makes a guest or an
 * account, sends requests to API paths or pages, and compares the status and the JSON fields that
 * come back. Time passes only when a test moves the server's clock, and a restart keeps the
 * storage folder, so expiry and persistence can be tested without waiting. xUnit makes a new
 * instance of the class for each test case, so no case sees the players of another.
 */
using System.IO;
using System.Text;
using System.Text.Json.Nodes;
using System.Threading.Tasks;
using System.Web;
using Driftrow.Backend.Rewards;

namespace Driftrow.Tests.Backend.Rewards;

public sealed class AccountTests : IDisposable
{
    private const string Return = "http://127.0.0.1:5000/back";

    private readonly RewardsServer server = new();

    /// <summary>
    /// Disposing the server also asserts that it logged no errors, so a test that provokes one has
    /// to clear the list first.
    /// </summary>
    public void Dispose() => server.Dispose();

    [Fact]
    public async Task A_device_finds_its_guest_again_and_game_services_take_it_over()
    {
        // The guest is made with the device name "device". The first login names that device and
        // so finds the guest with its 7 points. The second sends another code and no device, so it
        // can reach the same guest only through what the first login linked.
        await (await server.Guest()).Post("users/addBalance", new { amount = 7 });
        var linked = await server.Send("POST", "auth/googlePlay/integrity", new { code = "games.ann.1", integrityToken = "device" });
        var later = await server.Send("POST", "auth/googlePlay", new { code = "games.ann.2" });
        foreach (var login in new[] { linked, later })
        {
            var me = await server.Send("GET", "users/me", token: login.Text("accessToken"));
            Assert.Equal((7, "GUEST"), (me.Number("balance"), me.Text("role")));
        }

        Assert.Equal(0, await (await server.Guest("other")).Balance());
        // A refresh token is not accepted in place of an access token.
        Assert.Equal(401, (await server.Send("GET", "users/me", token: later.Text("refreshToken"))).Status);
    }

    [Fact]
    public async Task Tokens_and_balance_survive_a_restart_and_no_token_is_stored_readably()
    {
        var player = await server.Account(balance: 12);
        server.Restart();
        foreach (var file in Directory.GetFiles(server.StorageFolder, "*", SearchOption.AllDirectories))
        {
            // Latin-1 turns each byte into exactly one character, so a token inside a binary file
            // would be found wherever it stands.
            Assert.DoesNotContain(player.Token, Encoding.Latin1.GetString(await File.ReadAllBytesAsync(file)));
        }

        var me = await player.Get("users/me");
        Assert.Equal((12, "USER", "a@b.c", "a@b.c"), (me.Number("balance"), me.Text("role"), me.Text("email"), me.Text("primaryEmail")));
    }

    [Fact]
    public async Task A_refresh_token_works_once_and_a_deleted_player_is_gone()
    {
        // The same body is sent twice below: the first use gives a new access token, the second is
        // refused.
        var body = new { refreshToken = (await server.Send("GET", "auth/googlePlay/test")).Text("refreshToken") };
        var token = (await server.Send("POST", "users/refreshToken", body)).Text("accessToken");
        Assert.Equal(401, (await server.Send("POST", "users/refreshToken", body)).Status);
        Assert.Equal(204, (await server.Send("DELETE", "users/me", token: token)).Status);
        Assert.Equal(401, (await server.Send("GET", "users/me", token: token)).Status);
    }

    /// <summary>
    /// The right code is still taken after four wrong tries and nine minutes. The fifth wrong try
    /// uses it up, and so does the tenth minute itself: at exactly ten minutes the answer is 401.
    /// </summary>
    [Theory]
    [InlineData(4, 9, 200)]
    [InlineData(5, 0, 401)]
    [InlineData(0, 10, 401)]
    public async Task A_passcode_allows_five_tries_in_ten_minutes(int wrongTries, int minutes, int status)
    {
        var code = await server.RequestPasscode("a@b.c");
        for (var i = 0; i < wrongTries; i++)
            await server.Send("POST", "auth/verifyOTP", new { kyrraId = "a@b.c", code = "wrong" });
        server.Now += TimeSpan.FromMinutes(minutes);
        Assert.Equal(status, (await server.Send("POST", "auth/verifyOTP", new { kyrraId = "a@b.c", code })).Status);
        // The code is refused now in all three cases; in the first, because the successful login
        // has just spent it.
        Assert.Equal(401, (await server.Send("POST", "auth/verifyOTP", new { kyrraId = "a@b.c", code })).Status);
    }

    [Fact]
    public async Task A_known_address_leads_to_its_account_and_cannot_be_linked_to_another()
    {
        await server.Account(balance: 30);
        var other = await server.Account(address: "x@y.z");
        // The capital letter shows that addresses are compared without regard to case.
        Assert.Equal(409, (await other.Post("linking/email", new { email = "A@b.c" })).Status);
        // The guest has no points of its own. Proving the address gives it a token for the account
        // that already holds that address, hence the 30 points.
        var login = await (await server.Guest()).Post(
            "auth/verifyOTP",
            new { kyrraId = "a@b.c", code = await server.RequestPasscode("a@b.c") }
        );
        Assert.Equal(30, (await server.Send("GET", "users/me", token: login.Text("accessToken"))).Number("balance"));
    }

    [Fact]
    public async Task A_linked_address_gets_the_letters_but_only_a_verified_one_logs_in()
    {
        var claimer = await server.Account(balance: 30);
        Assert.Equal("x@y.z", (await claimer.Post("linking/email", new { email = "x@y.z" })).Text("email"));
        Assert.Equal(5, await (await server.Account(balance: 5, address: "x@y.z")).Balance());

        var login = await server.Send("POST", "auth/verifyOTP", new { kyrraId = "a@b.c", code = await server.RequestPasscode("a@b.c") });
        var me = await server.Send("GET", "users/me", token: login.Text("accessToken"));
        // The address that was verified first still opens the account, although its letters now go
        // to the linked one.
        Assert.Equal((30, "x@y.z"), (me.Number("balance"), me.Text("email")));
    }

    /// <summary>
    /// "{own}" becomes the server's host and port. The third case has the same host but another
    /// port and is refused, as is the text "null", which browsers send for a page without an origin
    /// of its own.
    /// </summary>
    [Theory]
    [InlineData("http://{own}", true)]
    [InlineData("https://elsewhere.test", false)]
    [InlineData("http://127.0.0.1:1", false)]
    [InlineData("null", false)]
    public async Task Only_the_own_pages_may_post_from_a_browser(string origin, bool isTaken)
    {
        server.Origin = origin;
        var answer = await server.Send("POST", "auth/register", "method=kyrraId&kyrraId=a@b.c");
        server.Origin = null;
        var mailbox = await server.Send("GET", RewardsAddresses.Pages + "mailbox");
        // The mailbox shows whether the request had an effect: a refused one must not have sent a
        // letter either.
        Assert.Equal((isTaken ? 200 : 403, isTaken), (answer.Status, mailbox.Body.Contains("a@b.c")));
    }

    /// <summary>
    /// The first three cases overwrite eight bytes: at the start of the file, at the start of the
    /// second page, or inside the player's stored JSON. "end" cuts the file off 100 bytes into its
    /// second page.
    /// </summary>
    [Theory]
    [InlineData("header")]
    [InlineData("table")]
    [InlineData("player")]
    [InlineData("end")]
    public async Task A_damaged_database_is_set_aside_and_a_new_one_begun(string part)
    {
        const int PageSize = 4096;
        var path = Path.Combine(server.StorageFolder, "Rewards", "Rewards.db");
        var player = await server.Account(balance: 12);
        byte[] file = [];
        // The damage is done between stop and start, while the server does not have the file open.
        // The bytes are kept to compare them with the file set aside.
        server.Restart(() =>
        {
            file = File.ReadAllBytes(path);
            if (part == "end")
                file = file[..(PageSize + 100)];
            else
                file.AsSpan(
                        part switch
                        {
                            "header" => 0,
                            "table" => PageSize,
                            _ => file.AsSpan().IndexOf("\"Balance\":12"u8),
                        },
                        8
                    )
                    .Fill(7);
            File.WriteAllBytes(path, file);
        });

        // The player was in the damaged file, so the old token no longer leads to anyone.
        Assert.Equal(401, (await player.Get("users/me")).Status);
        Assert.Equal(3, await (await server.Account(balance: 3)).Balance());
        Assert.Equal(file, await File.ReadAllBytesAsync(path + ".damaged"));
        Assert.Contains("Rewards.db was damaged", Assert.Single(server.Errors).Message);
        // The logged error was expected; left in the list, it would fail the test on disposal.
        server.Errors.Clear();
    }

    [Fact]
    public async Task A_provider_code_makes_an_account_without_an_address_once()
    {
        var guest = await server.Guest();
        var page = (await guest.Post("auth/login", new { method = "Lagoon", redirect = Return })).Text("url");
        // The client does not follow redirects, so the code can be read from the query of the
        // Location header.
        var code = HttpUtility.ParseQueryString((await server.Send("POST", page, "name=Ann")).Location!.Query)["code"];
        Assert.Equal(200, (await guest.Post("auth/exchange", new { code })).Status);
        Assert.Equal(401, (await guest.Post("auth/exchange", new { code })).Status);
        // The guest's old token still works and now belongs to a USER, so the exchange turned the
        // guest itself into the account.
        var me = await guest.Get("users/me");
        Assert.Equal(("USER", "Ann", ""), (me.Text("role"), me.Text("name"), me.Text("email")));
    }

    [Fact]
    public async Task An_account_that_signs_up_in_another_way_keeps_its_points()
    {
        var account = await server.Account(balance: 30);
        var code = await server.RequestPasscode("x@y.z");
        var login = await account.Post("auth/verifyOTP", new { kyrraId = "x@y.z", code });
        Assert.Equal(30, (await server.Send("GET", "users/me", token: login.Text("accessToken"))).Number("balance"));
    }

    [Theory]
    [InlineData("https://elsewhere.example/back")]
    [InlineData("http://127.0.0.1@elsewhere.example/")]
    [InlineData("file:///back")]
    public async Task A_sign_in_returns_to_loopback_addresses_only(string address)
    {
        var answer = await server.Send(
            "POST",
            $"{RewardsAddresses.Pages}signin-coral?redirect_uri={Uri.EscapeDataString(address)}",
            "name=Ann"
        );
        Assert.Equal((400, null), (answer.Status, answer.Location));
    }

    [Fact]
    public async Task Pages_carry_the_notice_and_show_names_as_text()
    {
        var player = await server.Account();
        // A name that is also markup: if a page wrote it out unescaped, the check in the loop
        // would find the tag.
        await server.Send("PATCH", "users/me", new { name = "<script>" }, player.Token);
        var wallet = (await player.Get("wallet")).Text("link");
        // The wallet link is opened without a token in the header, and must not carry the access
        // token itself.
        Assert.DoesNotContain(player.Token, wallet);
        string[] names =
        [
            "dashboard",
            "terms",
            "privacy",
            "support?appid=driftrow&playerid=1",
            "invite",
            "mailbox",
            "store",
            $"signin-seagull?redirect_uri={Return}",
        ];
        foreach (var address in names.Select(name => RewardsAddresses.Pages + name).Append(wallet))
        {
            var page = await server.Send("GET", address);
            Assert.Equal(200, page.Status);
            Assert.Contains("Make-believe: points and prizes have no value, and nothing leaves this computer.", page.Body);
            Assert.DoesNotContain("<script>", page.Body);
        }
    }
}
