/*
 * Checks the "Core Module Versions" page against the installer service of the local backend, or
 * against a hand-made HTTP answer. A test sets up the backend first, clicks the online check, then
 * runs simulated time so that the request can finish before the page text is read. Most of the
 * expectations are exact text, so the order and layout of the boxes are tested along with their
 * content.
 */
using System.Net;
using System.Net.Http;
using System.Text.Json;
using System.Threading.Tasks;
using Driftrow.Backend;
using Driftrow.Backend.Installer;
using Driftrow.Engine.Resources;
using Driftrow.Engine.Web;

namespace Driftrow.Tests.TesterPanel;

public sealed class ModuleInfoTests
{
    private const string Page = "Core Module Versions";
    private const string Check = "Check online for updates";
    /// <summary>
    /// The quote inside the id a"ds tests escaping in the request. Core is listed first here, while
    /// the page is expected to show Ads first.
    /// </summary>
    private const string Modules = """
        [{"id":"core","version":"2.3.1","displayName":"Core","subscriptionStream":"public"},
         {"id":"a\"ds","version":"1.0.0","displayName":"Ads","subscriptionStream":"beta"}]
        """;

    /// <summary>
    /// Looked up at each use, because the backend belongs to the app that the current test has
    /// started.
    /// </summary>
    private static InstallerService Installer => LocalBackend.Current!.Get<InstallerService>();

    /// <summary>
    /// 40 days are 5 full weeks and the age is shown; 34 days are only 4 full weeks and it is left
    /// out.
    /// </summary>
    [Theory]
    [InlineData(40, "Module is 2 versions behind (5 weeks older than newest) \n")]
    [InlineData(34, "Module is 2 versions behind\n")]
    public void The_backends_answer_marks_the_boxes(int days, string behind)
    {
        using var panel = Start();
        var date = new DateTime(2026, 3, 2);
        // Ads is at 1.0.0, so 1.1.0 and 1.2.0 make it 2 versions behind. The 2.0.0 release marked
        // "beta" must not count: it would make 3 versions and an age of 12 weeks.
        Installer.Releases.Value =
        [
            new("a\"ds", new(1, 0, 0), date, Status: 3, Details: "<b>crashes</b>"),
            new("a\"ds", new(1, 2, 0), date.AddDays(days)),
            new("a\"ds", new(1, 1, 0), date.AddDays(1)),
            new("a\"ds", new(2, 0, 0), date.AddDays(90), "beta"),
        ];
        Assert.Contains("Ads\n[Copy]\na\"ds 1.0.0 / beta\nCore\n[Copy]\ncore 2.3.1\n", panel.Text, StringComparison.Ordinal);
        panel.Click("Copy versions to clipboard", Check);
        panel.App.Run(0.5);

        Assert.Equal("Core Module Versions:\nAds : 1.0.0 / beta\nCore : 2.3.1\n", Clipboard.Text);
        Assert.Contains(
            $"[Copy versions to clipboard]\nAds\n[Copy]\n<b>crashes</b>\n{behind}Core [2.3.1] (No known major issues)\n[",
            panel.Text,
            StringComparison.Ordinal
        );
        Assert.Contains(panel.Find<UiElement>("Ads").GetAllInChildren<Label>(), static label => label.Color == UIStyles.errorColor);
        // Core has no release in the list, so its box is dimmed instead of being marked as an
        // error.
        Assert.Equal(0.4f, panel.Find<UiElement>("Core").Alpha);
    }

    [Fact]
    public void An_unreachable_backend_is_told_on_the_button()
    {
        using var panel = Start();
        // With the service absent the request itself throws, which the button words differently
        // from an answer that arrives but is unusable.
        Installer.State = ServiceState.Absent;
        panel.Click(Check);
        panel.App.Run(0.5);
        Assert.Contains("[Exception while getting response.]", panel.Text, StringComparison.Ordinal);
    }

    /// <summary>
    /// Both cases return the same HTML body. With OK it fails in deserializing, with
    /// InternalServerError the status is reported; the button reads "No response" either way.
    /// </summary>
    [Theory]
    [InlineData(HttpStatusCode.OK, "[ModuleVersionChecker] Exception while deserializing response :")]
    [InlineData(HttpStatusCode.InternalServerError, "Installer api returned a response with status : InternalServerError")]
    [ExpectsError("Exception while deserializing response", "Installer api returned", "<html>", "No response from installer backend.")]
    public void The_body_keeps_its_layout_and_a_bad_answer_is_no_response(HttpStatusCode status, string error)
    {
        using var panel = Start();
        var body = "";
        Host.Current.Get<WebService>()
            .Serve(
                VersionChecker.ServerUrl,
                (request, cancel) =>
                {
                    // Captures the request while the handler runs, so body is filled only once the
                    // check has been sent.
                    body = request.Content!.ReadAsStringAsync(cancel).GetAwaiter().GetResult();
                    return Task.FromResult(new HttpResponseMessage(status) { Content = new StringContent("<html>") });
                }
            );
        panel.Click(Check);
        panel.App.Run(0.5);
        Assert.Contains("[No response]", panel.Text, StringComparison.Ordinal);
        Assert.Contains(panel.Logged, line => line.StartsWith(error, StringComparison.Ordinal));
        // Compares the raw text, tabs and line breaks included, since parsing would hide a changed
        // layout. Core closes the list because Ads goes before it.
        Assert.EndsWith(
            "\n},\n{\n\t\"moduleId\":\"core\",\n\t\"version\":\"2.3.1\",\n\t\"stream\":\"public\"\n}]}",
            body,
            StringComparison.Ordinal
        );
        // Parsing succeeds and returns a"ds only if the quote was escaped in the body.
        Assert.Equal("a\"ds", JsonDocument.Parse(body).RootElement.GetProperty("entries")[0].GetProperty("moduleId").GetString());
    }

    [Fact]
    public void The_shipped_releases_show_every_status_and_a_late_answer_touches_no_later_page()
    {
        // Bypasses Start so that the shipped module list is used instead of the two modules above.
        using var panel = new PanelApp().Start().Open(Page);
        // One second keeps the answer pending while the panel is hidden and reopened. The 4
        // seconds run afterwards outlast it, so the late answer arrives with the new page on show
        // and must leave it unchanged.
        Installer.Delay = TimeSpan.FromSeconds(1);
        panel.Click(Check);
        Assert.Contains("[Awaiting response....]", panel.Text, StringComparison.Ordinal);
        panel.Service.Hide();
        panel.Open().App.Run(4);
        Assert.DoesNotContain("No known major issues", panel.Text, StringComparison.Ordinal);

        panel.Click(Check);
        panel.App.Run(5);
        // Guards the test data: without a release for each status from 0 to 4, the check of the
        // details below would prove less.
        Assert.Equal([0, 1, 2, 3, 4], Installer.Releases.Value.Select(static release => release.Status).Distinct().Order());
        Assert.All(Installer.Releases.Value, release => Assert.Contains(release.Details, panel.Text, StringComparison.Ordinal));
        Assert.Contains("weeks older than newest", panel.Text, StringComparison.Ordinal);
    }

    /// <summary>
    /// Prepare runs during the start, so the module list is registered before the page is opened.
    /// </summary>
    private static PanelApp Start() =>
        new PanelApp { Prepare = static _ => ResourceStore.Register("Core/CoreModuleVersions", Modules) }
            .Start()
            .Open(Page);
}
