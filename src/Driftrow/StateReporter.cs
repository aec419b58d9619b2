/*
 * Gives end-to-end tests a view of the running game, one line of JSON per report. After each frame
 * OnLateFrame compares the player's holdings with those last printed and decides whether a report
 * is due; Describe then collects the state from the UI, the player and the game's managers. Before
 * a player exists, holdings count as zero and money is not read.
 */
using System.Text.Json;
using Driftrow.Content.Interface;
using Driftrow.Engine;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;
using KyrraSDK;

namespace Driftrow;

/// <summary>
/// With --report-state, prints the visible game state to standard output, several times a second and whenever money, goods or tiles change.
/// Each line is "state " followed by JSON, so that an external test can find where to click. It reads no commands.
/// </summary>
internal sealed class StateReporter : Component
{
    private const int ReportIntervalFrames = 3;

    /// <summary>
    /// The holdings in the last printed line, used to detect a change between regular reports.
    /// </summary>
    private (double Money, int Goods, int Tiles) reported;

    private static int Goods => Player.instance?.inventory?.totalItems ?? 0;

    public static void Start()
    {
        var item = new SceneObject("State Reporter");
        Scenes.KeepAcrossScenes(item);
        item.Add<StateReporter>();
    }

    protected override void OnLateFrame()
    {
        var holdings = Player.instance == null ? default : (Currencies.money.amount, Goods, BaseWorldSegment.numOwnedTiles);
        // Every third frame is reported regardless. With unchanged holdings frame 6 prints and
        // frames 7 and 8 do not, but a sale in frame 7 prints at once.
        if (Clock.Frame % ReportIntervalFrames != 0 && holdings == reported)
            return;
        // Updated on regular reports too, so a change is not reported a second time in the next
        // frame.
        reported = holdings;
        Console.WriteLine($"{ReportedState.Prefix}{JsonSerializer.Serialize(Describe())}");
    }

    private static ReportedState Describe()
    {
        var screens = Host.Current.Get<OpenScreens>();
        // The engine measures Y from the bottom, while reports measure it from the top. In a
        // window 720 pixels high, a control at Y 700 is reported at 20.
        var height = Host.Current.Platform.Window.Size.Y;
        return new ReportedState(
            Clock.Frame,
            ScreenText.Read(),
            [
                .. ScreenText
                    .Pressable()
                    .Select(found => new ReportedState.Control(
                        found.Control.Object.Name,
                        ScreenText.TextOf(found.Control),
                        (int)found.Place.X,
                        (int)(height - found.Place.Y)
                    )),
            ],
            PositionOf(Player.instance?.Transform),
            PositionOf(FTUEManager.instance?.Target),
            Player.instance == null ? 0 : Currencies.money.amount,
            Player.instance?.inventory?.GetResource(ResourceManager.Type.WOOD) ?? 0,
            BaseWorldSegment.numOwnedTiles,
            GameManager.isMinigameActive,
            screens.Top?.GetType().Name,
            screens.AnyCoversGame,
            (screens.Top as AdScreen)?.Object.Name,
            UserDataManager.GetCurrentData<User>()?.balance
        )
        {
            PendingMoney = Player.instance == null ? 0 : Currencies.money.pending,
            Goods = Goods,
            PointerX = (int)Pointer.Position.X,
            PointerY = (int)(height - Pointer.Position.Y),
        };
    }

    /// <summary>
    /// Keeps only X and Z, because height does not matter for a position on the deck.
    /// </summary>
    private static ReportedState.GroundPosition? PositionOf(Transform? item) => item == null ? null : new(item.Position.X, item.Position.Z);
}
