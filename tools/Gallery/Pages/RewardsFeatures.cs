/*
 * Brings the rewards client into states that a player would otherwise need time, luck or several
 * clicks to reach. Most pages pass a callback to RewardsScene.Open, which runs it after the login
 * and the first data load; Offline, MissionRows and Mascot open their scenes in other ways. The
 * callbacks show a screen, press buttons by name, stub responses or write to the client's fields.
 * Press acts at once and needs an active button, so a step that depends on a request has to follow
 * WaitUntilIdle.
 */
using System.Numerics;
using System.Threading.Tasks;
using Driftrow.Content.Rewards;
using Driftrow.Engine;
using Driftrow.Engine.Animation;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using KyrraSDK;
using KyrraSDK.DEV;
using KyrraSDK.UI;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Gallery.Pages.RewardsScene;

namespace Driftrow.Gallery.Pages;

/// <summary>Login, Discord mission, treasure chests, piggy bank and onboarding, in each of their states.</summary>
public static class RewardsFeatures
{
    public const double Seconds = RewardsScene.Seconds;

    public static void Login() => Open(PlayerLogin, asAccount: false);

    /// <summary>
    /// Stops after the "Sign Up" press, where LoginEmail and LoginPasscode go on through
    /// SendAddress.
    /// </summary>
    public static void LoginProviders() => Open(ChooseSignUp, asAccount: false);

    /// <summary>
    /// Takes the same steps as LoginPasscode and differs only in the address, so the login form's
    /// answer to that address decides what is shown.
    /// </summary>
    public static void LoginEmail() => Open(() => SendAddress("a@b"), asAccount: false);

    public static void LoginPasscode() => Open(() => SendAddress("sailor@driftrow.example"), asAccount: false);

    /// <summary>The sign on the HUD's tile when the platform cannot be reached.</summary>
    public static void Offline()
    {
        // The service goes absent before the scene opens, so that Initialize already meets it in
        // that state. RewardsScene.Open would not do here: its WaitUntilIdle keeps looping as long
        // as the player is not logged in.
        LocalBackend.Current.Get<Backend.Rewards.RewardsService>().State = Backend.ServiceState.Absent;
        Screens.Open(static () => _ = SDKManager.RemoteConfig.Initialize());
    }

    /// <summary>
    /// Activates the prompt's target six seconds after the login, well within the 30 seconds of
    /// RewardsScene.Seconds.
    /// </summary>
    public static void FirstEarn() =>
        Open(static () =>
            Scenes
                .FindFirst<KyrraUIOnboardPrompt>()!
                .After(6, static () => Scenes.FindFirst<KyrraUIOnboardPrompt>()!.target.SetActive(true))
        );

    public static void MissionInProgress() => Open(static () => ShowMission(canClaim: false, claimed: false));

    public static void MissionUnlocked() => Open(static () => ShowMission(canClaim: true, claimed: false));

    public static void MissionClaimed() => Open(static () => ShowMission(canClaim: false, claimed: true));

    /// <summary>
    /// Needs neither the game nor a login, because the rows are filled from local EventData: one
    /// can be claimed, the other cannot.
    /// </summary>
    public static void MissionRows() =>
        PreviewScene.ShowElement(
            Column(MissionRow("Play for 15 minutes", true), MissionRow("Build 20 tiles", false)).Spaced(Style.Gap).Wide(960)
        );

    public static void Chest() => Open(TreasureDevButtons.TestTreasureSpawn);

    public static void OpenedChest() =>
        Open(static async () =>
        {
            await CollectChest();
            // CollectChest leaves the found screen open, as TreasureFound shows; hiding it leaves
            // the view of the chest free.
            KyrraUITreasureFound.instance!.Hide(true);
        });

    /// <summary>A chest with the physics spawner and the tap collector: it falls, and a click collects it.</summary>
    public static void FallingChest() =>
        Open(static () =>
        {
            // The template, spawner and collector have to be chosen before TestTreasureSpawn runs.
            // The two script choices are stored as full type names, so typeof keeps them right
            // when a class is renamed.
            var settings = TreasureSettings.instance!;
            settings.treasureTemplate = ChestModel.Solid;
            settings.treasureSpawner.lastSelectedScriptName = typeof(TreasureSpawnerPhysics).FullName!;
            settings.treasureCollectType.lastSelectedScriptName = typeof(TapTreasureCollect).FullName!;
            var location = TreasureSpawnerLocation.spawnerLocations[0];
            // Moves the spawn location itself up by 4 units when the event fires, so the chest has
            // a height to fall from. The move adds up if the event fires again.
            location.onSpawning.Add(() => location.Transform.Position += 4 * Vector3.UnitY);
            settings.TestTreasureSpawn();
        });

    public static void TreasureFound() => Open(CollectChest);

    public static void TreasurePrizes() =>
        Open(static async () =>
        {
            await CollectChest();
            // The button can be pressed only once the found screen is active, hence the awaited
            // CollectChest before it.
            Press("Get Rewards");
        });

    public static void NoTreasure() => Open(static () => KyrraUINoTreasure.instance!.Show(true));

    public static void PiggyBank() => Open(static () => KyrraUIPiggyBank.instance!.Show(true));

    public static void PiggyBankCracked() =>
        Open(static () =>
        {
            KyrraUIPiggyBank.instance!.Show(true);
            Press("Start");
            // Sets the crack and the rays directly, so the page shows the late state without
            // anyone tapping the bank.
            KyrraUIPiggyBank.instance.breaker.SetCrackBlendWeght(92);
            Array.ForEach(KyrraUIPiggyBank.instance.breaker.rays, static ray => ray.SetActive(true));
        });

    public static void PiggyBankPrizes() =>
        Open(static async () =>
        {
            KyrraDevButtons.ResetPiggyBank();
            // Lets the requests of the reset finish before the screen opens; otherwise it could
            // show the bank's earlier state.
            await WaitUntilIdle();
            KyrraUIPiggyBank.instance!.Show(true);
            Press("Start");
            // Calls the handler directly in place of cracking the bank open.
            KyrraUIPiggyBank.instance.OnPiggyBankReady();
        });

    /// <summary>
    /// Activates the step over the plain HUD, whereas the other Walk pages open the dashboard first
    /// through HoldStep.
    /// </summary>
    public static void WalkTile() => Open(static () => Step("tile").SetActive());

    public static void WalkBalance() => Open(static () => HoldStep("balance"));

    public static void WalkTab() => Open(static () => HoldStep("shop"));

    public static void WalkPiggyBank() => Open(static () => HoldStep("piggy"));

    /// <summary>The mascot in each of its states.</summary>
    public static void Mascot()
    {
        string[] states =
        [
            MascotStates.Idle,
            MascotStates.Show,
            MascotStates.ShowIncentive,
            MascotStates.Cheer,
            MascotStates.Defeat,
            MascotStates.Dance,
        ];
        foreach (var (index, state) in states.Index())
        {
            var model = MascotModel.Build();
            // Two columns and three rows, centred on x = 0. Index 3, for example, is column 1 and
            // row 1, which gives x = 0.5 * 2.4 = 1.2 and y = 1.5 - 2.5 = -1.
            model.Transform.LocalPosition = new Vector3(((index % 2) - 0.5f) * 2.4f, 1.5f - (index / 2 * 2.5f), 0);
            model.Transform.LocalRotation = Angles.Yaw(185);
            model.Get<Animator>()!.Play(state, at: 0.3f);
            // Freezes the pose that Play has just selected, so the picture does not depend on when
            // it is taken.
            model.Get<Animator>()!.Speed = 0;
        }

        new SceneObject("Camera") { Transform = { LocalPosition = new Vector3(0, 0, -9) } }.Add<Camera>(static camera =>
            camera.IsMain = true
        );
    }

    private static void PlayerLogin() => KyrraUILogin.instance!.Show(false);

    private static async Task ChooseSignUp()
    {
        PlayerLogin();
        Press("Sign Up");
        await WaitUntilIdle();
    }

    /// <summary>
    /// Returns right after the last press without waiting for the answer. The text has to be set
    /// before "Get passcode", which sends it.
    /// </summary>
    private static async Task SendAddress(string address)
    {
        await ChooseSignUp();
        Press("Use email");
        KyrraUILogin.instance!.emailInput.Text = address;
        Press("Get passcode");
    }

    private static void ShowMission(bool canClaim, bool claimed)
    {
        // A mission without progress has no user record: with both flags false the text is empty
        // and allUserMissions becomes []. With only canClaim true it is
        // {"eventId":"m","claimed":false}. The eventId must equal the id of the event in the
        // response below.
        var status = canClaim || claimed ? $$"""{"eventId":"m","claimed":{{(claimed ? "true" : "false")}}}""" : "";
        // Three dollar signs make {{{status}}} the placeholder, because the JSON itself contains
        // two closing braces in a row. The stubs have to be in place before Show, so that the
        // screen's requests get them.
        StubResponse(
            "discord/getUserMissions",
            $$$"""{"discordEvents":[{"id":"m","parameters":{"playTime":15}}],"allUserMissions":[{{{status}}}]}"""
        );
        StubResponse("discord/code", """{"code":"KYRY-7Q4M"}""");
        KyrraSDK.KyrraSDK.gameTimerDiscordDaily = 540;
        ScreenDiscordSignIn.instance!.Show(false);
    }

    // Stubs a response, since the real backend needs 15 minutes of play to reach these states.
    private static void StubResponse(string path, string json) =>
        Host
            .Current.Get<Engine.Web.WebService>()
            .Serve(
                KyrraSDK.Settings.KyrraSettings.baseUrl + path,
                (_, _) => Task.FromResult(new System.Net.Http.HttpResponseMessage { Content = new System.Net.Http.StringContent(json) })
            );

    private static UiElement MissionRow(string description, bool canClaim)
    {
        var row = DiscordScreen.TaskRow();
        row.Refresh(
            new EventData
            {
                description = description,
                canClaim = canClaim,
                categoryParameters = { flames = 25 },
            }
        );
        return row.Get<UiElement>()!;
    }

    /// <summary>
    /// Gets a test chest and collects it as a tap would. The first wait gives the collector time to
    /// appear, since FindFirst has to find one; the second lets the requests of the collection
    /// finish.
    /// </summary>
    private static async Task CollectChest()
    {
        TreasureDevButtons.TestTreasureGet();
        await WaitUntilIdle();
        Scenes.FindFirst<BaseTreasureCollect>()!.OnCollect();
        await WaitUntilIdle();
    }

    /// <summary>
    /// Single throws if no step or more than one has the id, so a renamed step breaks the page
    /// visibly.
    /// </summary>
    private static OnboardingStep Step(string id) => Scenes.FindAll<OnboardingStep>().Single(step => step.id == id);

    /// <summary>
    /// Shows a step over the quests page. For an OnBoardingTimed step, shownTime is raised to the
    /// maximum before the activation, so that it does not run out before the picture is taken; for
    /// other steps the cast gives null and the assignment is skipped.
    /// </summary>
    private static async Task HoldStep(string id)
    {
        await ShowPage(DashboardPages.QUESTS);
        (Step(id) as OnBoardingTimed)?.shownTime = float.MaxValue;
        Step(id).SetActive();
    }
}
