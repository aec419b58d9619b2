using Norvella.AppLinks;
using static Driftrow.Tests.SdkServices.ServicesApp;

namespace Driftrow.Tests.SdkServices;

public sealed class AppLinkTests
{
    [Theory]
    [InlineData("driftrow://Open/path?a=1&b=x%20y", "Open", "?a=1&b=x%20y", "a=1|b=x y")]
    [InlineData("https://me@host.example:8/p#id_token=T?x=1", "host.example", "", "")]
    [InlineData("app://h?a=1&a=2&b=3", "h", "?a=1&a=2&b=3", "a=1")]
    [InlineData("app://h?a=1&", "h", "?a=1&", "a=1")]
    [InlineData("app://h?flag&&x=b=c&k=&p=1+%C3%A4%zz#f", "h", "?flag&&x=b=c&k=&p=1+%C3%A4%zz", "x=b=c|k=|p=1+ä%zz")]
    public void A_link_is_cut_into_its_parts(string text, string domain, string query, string parameters)
    {
        using var app = new Engine.Headless.HeadlessApp();
        var link = new AppLink(text);
        Assert.Equal((text, domain, query), (link.FullPath, link.Domain, link.RawQuery));
        Assert.Equal(parameters, string.Join('|', link.ParsedQuery.Properties.Select(p => $"{p.Key}={p.Value.Value}")));
    }

    [Fact]
    public void The_collection_keeps_repeated_keys_and_ignores_their_case()
    {
        var values = HttpUtility.ParseQueryString("?a=1&A=x%20y&b=2&");
        Assert.Equal(["1", "x y"], values.GetValues("A"));
        Assert.Equal("a=1&A=x%20y&b=2&", values.ToString());
        values["B"] = "3";
        Assert.Equal("A=x y&b=3&", values.ToString(urlencoded: false, new Dictionary<string, bool> { ["a"] = true }));
        values.Remove("a");
        Assert.False(values.ContainsKey("A"));
        Assert.Equal([null, "k"], new HttpValueCollection("flag&k=%20", urlencoded: false).Select(entry => entry.Key));
    }

    [Fact]
    public void Links_arrive_at_the_start_and_later_and_their_values_are_never_logged()
    {
        using var app = new ServicesApp(link: "driftrow://user:SECRET@open/raft?tile=SECRET&tile=SECRET&SECRET#SECRET==");
        var service = Get<IAppLinksService>();
        Assert.Equal("SECRET", service.AppLink!.ParsedQuery.GetProperty("tile")!.Value);
        var raised = new List<string>();
        service.AppOpenedWithAppLink += (link, trigger) => raised.Add($"{link.Domain} {trigger}");
        foreach (var link in new[] { "driftrow://later", "/SECRET", "no address SECRET" })
        {
            app.Phone.Links.Open(link);
            app.App.Step(5);
        }

        Assert.Equal(["later BackFromBackground"], raised);
        Assert.Equal("later", service.AppLink.Domain);
        Assert.True(app.HasLogged("appLinkData=driftrow://open/raft?tile&tile"));
        Assert.False(app.HasLogged("SECRET"));
    }

    [Theory]
    [InlineData("driftrow://open?a%0AForged=1&a%0AForged=2")]
    [InlineData("driftrow://open/a\nForged?a\nForged=1&")]
    public void A_line_break_in_a_link_does_not_reach_the_log(string link)
    {
        using var app = new ServicesApp(link: link);
        Assert.True(app.HasLogged("while Parsing Query => ?a%0AForged"));
        Assert.False(app.HasLogged("\nForged"));
    }

    [Fact]
    [ExpectsError("App Links Service is not initialized")]
    public void Links_wait_for_game_time_and_a_stopped_service_takes_none()
    {
        using var app = new ServicesApp().Run();
        var service = Get<IAppLinksService>();
        var raised = new List<string>();
        Assert.Null(service.AppLink);
        service.AppOpenedWithAppLink += (link, _) => raised.Add(link.Domain);
        Clock.Scale = 0;
        app.Phone.Links.Open("driftrow://first");
        app.Run().Phone.Links.Open("driftrow://second");
        app.Run();
        Assert.Empty(raised);
        Clock.Scale = 1;
        app.Run();
        Assert.Equal(["second", "second"], raised);

        service.Deinitialize();
        app.Phone.Links.Open("driftrow://third");
        Assert.True(app.Run().HasLogged("App Links Service is not initialized"));
    }
}
