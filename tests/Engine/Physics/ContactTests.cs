using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Physics;

namespace Driftrow.Tests.Physics;

public sealed class ContactTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly SceneObject zone = new("zone");
    private readonly SceneObject walker = new("walker");
    private readonly ContactLog heard;

    public ContactTests()
    {
        zone.Add<BoxCollider>(c => (c.IsTrigger, c.Size) = (true, new Vector3(2)));
        heard = zone.Add<ContactLog>();
        walker.Transform.Position = new Vector3(5, 0, 0);
        walker.Add<CharacterMover>();
        app.Step();
    }

    public void Dispose() => app.Dispose();

    private string MoveTo(float x)
    {
        walker.Transform.Position = new Vector3(x, 0, 0);
        app.Step();
        return heard.Take();
    }

    [Fact]
    public void Enter_stay_once_a_step_and_leave()
    {
        Assert.Equal("", heard.Take());
        Assert.Equal("enter walker", MoveTo(1));
        Assert.Equal("stay walker", MoveTo(0));
        Assert.Equal("stay walker", MoveTo(0));
        Assert.Equal("leave walker", MoveTo(5));
        Assert.Equal("", MoveTo(6));
    }

    [Theory]
    [InlineData("hide walker")]
    [InlineData("hide zone")]
    [InlineData("switch collider off")]
    [InlineData("hide and show")]
    public void Both_sides_hear_the_end_when_one_disappears(string how)
    {
        var own = walker.Add<ContactLog>();
        MoveTo(0);
        Assert.Equal("enter zone", own.Take());
        var hidden = how.Contains("zone") ? zone : walker;
        if (how == "switch collider off") walker.Get<CharacterMover>()!.Enabled = false;
        else hidden.SetActive(false);
        if (how == "hide and show") hidden.SetActive(true);
        app.Step();
        var comesBack = how == "hide and show";
        Assert.Equal(comesBack ? "leave walker, enter walker" : "leave walker", heard.Take());
        Assert.Equal(comesBack ? "leave zone, enter zone" : "leave zone", own.Take());
    }
}
