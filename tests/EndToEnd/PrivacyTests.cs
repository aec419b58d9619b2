/*
 * Signs a guest up and buys a prize in a copy of the real program, then searches its sockets and
 * logs for anything that should have stayed inside. InstallGuestWithPoints plays headless
 * beforehand in the same data folder, so the program finds a guest who can pay. SignUp returns the
 * passcode, and the test looks for it and for the Tokens pattern in the log files and the printed
 * output.
 */
using System.IO;
using System.Net;
using System.Net.Http;
using System.Text.RegularExpressions;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using KyrraSDK.API.Player;
using KyrraSDK.DEV;

namespace Driftrow.Tests.EndToEnd;

/// <summary>What the real program lets out while a player signs up and buys a prize, with every log switched on.</summary>
public sealed class PrivacyTests : IDisposable
{
    /// <summary>The backend's tokens and keys, signed tokens, the game services' auth codes, and what lets a browser in.</summary>
    private const string Tokens =
        @"(?<![\w-])(?=[\w-]*\d)[\w-]{43}(?![\w-])|eyJ[\w-]+\.[\w-]+\.|games\.[\w-]+\.[\w-]{8,}|/open/\w|driftrow=";

    private readonly string data = Folders.Temporary().Cache;
    private readonly VirtualScreen screen = new();

    public void Dispose() => screen.Dispose();

    [ScreenFact]
    public void No_secret_is_logged_and_no_connection_leaves_the_machine()
    {
        InstallGuestWithPoints();
        // Replace asserts that the old text is there, so a settings file that has changed fails
        // here instead of leaving the logs quiet.
        var program = new ProgramCopy().Replace("KyrraSDK/KyrraSettings.json", "\"debugMode\": false", "\"debugMode\": true");
        using var game = new RunningProgram(screen, data, program.Folder, "--details");
        game.Expect("the guest's points", static state => state.Points > 0, atMost: 90);
        var passcode = SignUp(game);
        BuyPrize(game);

        var sockets = game.Sockets;
        // Without at least one connection, the check below would prove nothing.
        Assert.Contains(sockets, static socket => socket.Remote.Port != 0);
        // A listening socket has no remote end, so only its local address is judged; a connection
        // needs loopback at both ends.
        Assert.All(
            sockets,
            static socket =>
                Assert.True(
                    IPAddress.IsLoopback(socket.Local.Address) && (socket.Remote.Port == 0 || IPAddress.IsLoopback(socket.Remote.Address)),
                    $"{socket}"
                )
        );
        game.Close();

        // Read after Close, so that lines written on the way out are searched too.
        var logs = Directory
            .GetFiles(Path.GetDirectoryName(game.LogPath)!, "*", SearchOption.AllDirectories)
            .SelectMany(File.ReadAllLines)
            .Concat(game.Output)
            .ToList();
        // Shows that the detailed log is really on; otherwise the search below could come out
        // empty merely because nothing was written.
        Assert.Contains(logs, static line => line.Contains("auth/verifyOTP"));
        // The passcode must stand alone, since five digits easily occur within other numbers: for
        // 12345, neither 912345 nor 0.12345 counts, but "code 12345" does.
        Assert.Empty(logs.FindAll(new Regex($@"{Tokens}|(?<![\w.]){passcode}\b").IsMatch));
    }

    /// <summary>Returns the passcode.</summary>
    private static string SignUp(RunningProgram game)
    {
        game.Open("Rewards", _ => game.Find("Sign in") != null);
        // The button has no action until the piggy bank's record has come.
        for (var tries = 0; tries < 10 && !game.RunUntil(_ => game.Find("Main Button") != null, 2); tries++)
        {
            if (game.Find("Sign in") is { } signIn)
                game.Click(signIn.X, signIn.Y);
        }

        foreach (var button in (string[])["Main Button", "Sign Up", "Use email", "Email"])
            game.Click(button);
        game.TypeAndSubmit("a@b.c");
        game.Click("Open the mailbox");
        game.Expect("the mailbox's address", static state => state.Text.Contains("/open/"));
        // The mailbox shows its own address on the screen, so it can be cut out of the reported
        // text.
        var passcode = ReadPasscode(Regex.Match(game.State.Text, @"http://127\S+").Value);
        game.Click("Copy");
        game.Click("Passcode");
        game.TypeAndSubmit(passcode);
        game.Expect("the account", static state => state.Text.Contains("Account linked!"));
        return passcode;
    }

    /// <summary>
    /// Fetches the mailbox page directly, past any proxy set on the machine. The passcode is the
    /// first run of exactly five digits that fills an element; a page without one gives an empty
    /// string.
    /// </summary>
    private static string ReadPasscode(string mailbox)
    {
        using var browser = new HttpClient(new HttpClientHandler { UseProxy = false });
        using var page = browser.Send(new HttpRequestMessage(HttpMethod.Get, mailbox));
        return Regex.Match(new StreamReader(page.Content.ReadAsStream()).ReadToEnd(), @">(\d{5})<").Groups[1].Value;
    }

    private static void BuyPrize(RunningProgram game)
    {
        game.LeaveScreens();
        game.Open("Rewards", _ => game.Find("Shop Tab") != null);
        game.Click("Shop Tab");
        game.Expect("the prizes", static state => state.Text.Contains("[Buy]"));
        // The prizes lie below the raffles, and the list may still move or be rebuilt.
        for (var tries = 0; tries < 20 && !game.RunUntil(_ => game.Find("Confirm") != null, 1); tries++)
        {
            if (game.Find("Buy") is { } buy)
                game.Click(buy.X, buy.Y);
            else
                game.Drag((150, 600), (150, 550), (150, 450), (150, 450));
        }

        game.Click("Confirm");
        game.Expect("the purchase", static state => state.Text.Contains("bought"));
    }

    /// <summary>Plays without a window in the folder that the program will use.</summary>
    private void InstallGuestWithPoints()
    {
        var folders = new Folders(Path.Combine(data, "Driftrow"));
        using var app = new HeadlessApp(null, new HostPlatform { Folders = folders, Preferences = new PreferenceFile(folders.UserData) });
        foreach (var (key, value) in new[] { ("_game_sessionCount", 2), ("RatedApp", 1), ("KyrraSDK.onboarding.doneMandatory", 1) })
            Preferences.SetInt(key, value);
        // The user must exist before points can be given, and the balance is awaited before the
        // app is disposed, so that the program can later show them.
        app.StartGame().RunUntil(static () => PlayerAPI.currentUser != null);
        KyrraDevButtons.AddQrix();
        Assert.True(app.RunUntil(static () => PlayerAPI.currentUser!.balance > 0));
    }
}
