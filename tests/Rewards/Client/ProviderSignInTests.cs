/*
 * Signs a device guest in through the pages of outside providers and checks which return links the
 * client accepts. The constructor brings up the guest and loads the provider list, from which
 * tests choose by index. Begin opens a page, signs in there and gives back the link; a test then
 * returns, alters or replays it. AssertIgnored shows that a link had no effect.
 */
using System.Net.Http;
using Driftrow.StandIns;
using KyrraSDK.Auth;
using Norvella;

namespace Driftrow.Tests;

[ExpectsError("Play Games server code Login Failed")]
public sealed class ProviderSignInTests : RewardsApp
{
    public ProviderSignInTests()
    {
        StartClient(LoginTests.BreakGameServices);
        WaitForLogin();
        // The list has to be there before a test starts, because the tests read authObjects
        // without a null check.
        Await(KyrraSettings.GetAuthConfig());
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void Each_provider_signs_in_through_its_pages_and_its_link_works_once(int provider, bool isSignup)
    {
        var link = Begin(provider, isSignup);
        Browser.Return(link);
        Until(static () => PlayerAPI.hasKyrraID);
        Assert.False(PlayerAPI.isAppCheckLogin);

        // A used link is dead on both sides: its page no longer answers the browser, and the app
        // ignores it. The six seconds let requests of the real sign-in end before AssertIgnored
        // counts.
        Assert.Throws<HttpRequestException>(() => Browser.Read(new Uri(link)));
        App.Run(6);
        AssertIgnored(link);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void After_a_double_click_the_first_page_still_signs_in(int provider)
    {
        // Both clicks come without a frame between them. The second must not make the page of the
        // first invalid.
        for (var click = 0; click < 2; click++)
            PlayerAPI.LoginAuth(KyrraSettings.authObjects!.list[provider], isSignup: false);
        Until(static () => Device.Opened.Count > 0);
        Browser.Return(Browser.SignIn(Device.Opened[0], "Ann"));
        Until(static () => PlayerAPI.hasKyrraID);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_provider_signs_in_after_the_sdk_has_restarted(bool hasOpenPage)
    {
        // An open page must outlive the restart of the SDK. Without one, the whole sign-in happens
        // afterwards.
        var page = hasOpenPage ? Begin(0) : null;
        Core.Deinitialize(static () => Core.Initialize());
        Until(static () => Core.IsInitialized);
        Browser.Return(page ?? Begin(0));
        Until(static () => PlayerAPI.hasKyrraID);
    }

    [Fact]
    public void A_link_cannot_bring_in_a_provider_that_was_not_chosen()
    {
        var foreignCode = new Uri(Begin(1)).Query;
        Phone.Current.Links.Open(Begin(2).Split('?')[0] + "/seagull#id_token=a.b.c");
        // Begin(0) runs before the link is opened, so provider 0 is the one chosen. The link
        // carries another path and the code of provider 1, and must not lead to an identity
        // request.
        AssertIgnored(Begin(0).Split('#')[0].Replace("/seagull", "/coral") + foreignCode);
        Assert.DoesNotContain(Platform.Requests, static r => r.Path.Contains("/identity/"));
    }

    [Fact]
    public void A_link_of_another_sign_in_is_ignored_and_the_open_one_still_works()
    {
        var foreign = Begin(0);
        var otherProvider = Begin(1);
        var own = Begin(0);
        // The last Begin replaces the earlier ones, even that of the same provider.
        AssertIgnored(foreign);
        AssertIgnored(otherProvider);
        // A guessed path gets an empty page and must not use up the open sign-in.
        Assert.Equal("", Browser.Read(new Uri(new Uri(own), "/guess")));
        Browser.Return(own);
        Until(static () => PlayerAPI.hasKyrraID);
    }

    [Fact]
    public void A_link_without_a_sign_in_in_this_run_is_ignored()
    {
        var link = Begin(1);
        // The open sign-in is not carried into the next run, so its link has nothing to match.
        Restart();
        StartClient(LoginTests.BreakGameServices);
        WaitForLogin();
        AssertIgnored(link);
    }

    [Fact]
    public void The_sign_in_address_keeps_a_second_question_mark_and_has_a_new_nonce()
    {
        var provider = AuthObjectList
            .Parse("""{"list":[null,{"authUrl":"https://id.example/?a=1","requestCustomParams":{"scope":"x y"}}]}""")
            .list.Single();
        // The 22 Base64 characters and two padding signs make a nonce of 16 bytes. The null entry
        // of the list is dropped, otherwise Single would fail.
        Assert.Matches(@"^https://id\.example/\?a=1\?nonce=[\w+/]{22}==&scope=x y$", provider.getAuthURL());
        Assert.NotEqual(provider.getAuthURL(), provider.getAuthURL());
    }

    private string Begin(int provider, bool isSignup = false)
    {
        // Cleared so that the wait for exactly one page does not count those of earlier sign-ins.
        Device.Opened.Clear();
        PlayerAPI.LoginAuth(KyrraSettings.authObjects!.list[provider], isSignup);
        Until(static () => Device.Opened.Count == 1);
        return Browser.SignIn(Device.Opened[0], "Ann");
    }

    private void AssertIgnored(string link)
    {
        var token = PlayerAPI.accessToken;
        // Counting the requests as well catches a link that was tried but did not change the
        // token.
        var posts = SignInPosts();
        Phone.Current.Links.Open(link);
        App.Run(3);
        Assert.Equal((token, posts), (PlayerAPI.accessToken, SignInPosts()));

        static int SignInPosts() => Platform.Requests.Count(static r => r.Path.Contains("/auth/") || r.Path.Contains("/identity/"));
    }
}
