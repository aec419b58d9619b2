using Driftrow.Engine;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Quests;

/// <summary>The game's own tutorial, from an empty store.</summary>
public sealed class TutorialTests : GameFixture
{
    [Fact]
    public void Whoever_follows_the_pointer_learns_everything()
    {
        var pupil = new Pupil(App);
        foreach (var step in FTUEManager.instance!.onBoardingEvents.Skip(1).Select(static s => s.eventName))
        {
            var fine = pupil.PlayTo(step);
            Console.WriteLine($"{Clock.Realtime:0.0} {step} coins {Currencies.money.amount} {fine} at {Sailor.Transform.Position}");
            if (!fine) { Console.WriteLine(App.ScreenText); break; }
        }
        Assert.Fail("look");
    }
}
