using Driftrow.Engine.Storage;

namespace Driftrow.Tests.EndToEnd;

public sealed class RealProgramTests
{
    private readonly string data = Folders.Temporary().Cache;

    [ScreenFact]
    public void The_program_starts_in_a_window_and_the_player_walks()
    {
        using var screen = new VirtualScreen();
        using var game = new RunningProgram(screen, data);
        game.Click("Accept");
        game.Expect("the player", static state => state.Player != null);
        game.Wait(1.5);
        var start = game.State.Player!;

        game.HoldKeys(0.5, "Left");

        game.Expect("a step to the left", state => state.Player!.X < start.X - 1);
        game.Close();
    }
}
