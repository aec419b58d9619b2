using System.Numerics;
using Driftrow.Content.Tables;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Ui;
using Driftrow.StandIns;
using Driftrow.StandIns.Ads;

namespace Driftrow.Tests.MiniGames;

/// <summary>
/// The real game after the tutorial, without sharks and loot animals. Videos play to their end unless a test closes them.
/// </summary>
public abstract class MinigameFixture : IDisposable
{
    protected MinigameFixture(Action<Phone>? prepare = null) => Start(prepare);

    protected static Player Sailor => Player.instance!;

    protected static Vector2 ScreenCenter => Host.Current.Platform.Window.Size / 2;

    protected HeadlessApp App { get; private set; } = new(null, new HostPlatform { Preferences = new MemoryPreferences() });

    /// <summary>The full-screen ads that were shown, the newest last.</summary>
    protected List<FullscreenAd> Ads { get; } = [];

    public void Dispose() => App.Dispose();

    protected static RaftMinigame Game(RaftMinigame.ID id) => RaftMinigameManager.GameForID(id)!;

    /// <summary>Owns all tiles up to one in the order of unlocking.</summary>
    protected void OwnTiles(int last)
    {
        foreach (var tile in BaseWorldSegment.objects.Where(tile => tile.unlockID <= last && !tile.isOwned).ToList())
        {
            tile.SetState(BaseWorldSegment.State.ACTIVE, notInitialLoad: false);
            tile.Save();
        }

        BaseWorldSegment.onWorldChanged.Invoke();
        App.Step(3);
    }

    /// <summary>Owns the raft up to the game's tile and puts the player into its zone.</summary>
    protected void EnterZone(RaftMinigame.ID id)
    {
        OwnTiles(int.Parse(WorldTables.Current.Minigames.Single(row => row.Id == id).Tile));
        var zone = Game(id).trigger!.Transform.Position;
        Sailor.Teleport(Sailor.playerSpawnPos);
        App.Run(0.3);
        Sailor.Teleport(zone);
    }

    /// <summary>Stands in the game's zone until the menu is open, and presses the game's button.</summary>
    protected void Choose(RaftMinigame.ID id)
    {
        EnterZone(id);
        Assert.True(App.RunUntil(static () => UIMinigameActivationScreen.instance!.isVisible, 3), "The menu did not open.");
        App.Run(0.5);
        App.ClickOn(ButtonOf(id));
    }

    protected static Button ButtonOf(RaftMinigame.ID id) =>
        UIMinigameActivationScreen
            .instance!.activationButtons[Game(id).trigger!.Get<TriggerMinigameMenu>()!.minigameIDs.IndexOf(id)]
            .Get<Button>()!;

    /// <summary>Checks that no game runs, and that HUD, camera and joystick are the player's again.</summary>
    protected void AssertBackOnRaft()
    {
        App.Run(0.5);
        Assert.False(GameManager.isMinigameActive);
        Assert.True(Sailor.IsActiveAndEnabled && UIHudScreen.instance!.isVisible && InventoryDisplay.isVisible);
        Assert.Same(CameraFollow.instance!.Object, Engine.Graphics.Camera.Main!.Object);
        Assert.Equal((Sailor.Transform, new Vector3(0, 15, -10)), (CameraFollow.instance.target, CameraFollow.instance.offset));

        var before = Sailor.Transform.Position;
        App.Drag(ScreenCenter, ScreenCenter + new Vector2(-120, 0));
        Assert.True(Vector3.Distance(before, Sailor.Transform.Position) > 0.2f, "The player does not walk.");
    }

    /// <summary>One frame that takes so long.</summary>
    protected void Stall(double seconds)
    {
        App.Time.Advance(seconds);
        App.Step();
    }

    protected void Restart(TimeSpan away = default, Action<Phone>? prepare = null)
    {
        App = App.Restart(away);
        Start(prepare);
    }

    private void Start(Action<Phone>? prepare)
    {
        App.StartGame(
            AppOptions.Unattended with
            {
                Prepare = phone =>
                {
                    Preferences.SetInt("_game_sessionCount", 2);
                    Preferences.SetInt("RatedApp", 1);
                    phone.Ads.FullscreenView = ad =>
                    {
                        Ads.Add(ad);
                        ad.Watched += ad.Close;
                    };
                    prepare?.Invoke(phone);
                },
            }
        );
        SharkAttackManager.instance!.Enabled = false;
        LootAnimalManager.instance!.canSpawnLoop = false;
    }
}
