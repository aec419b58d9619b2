/*
 * Checks the way from world to screen and back, and which camera counts as the main one. Add
 * places a camera above and behind (3, 0, 0) and turns it to that point, so the point has to
 * appear in the middle of whatever the camera draws to. The tests vary that surface: the whole
 * window, a part of it, or a render target with its own size.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Graphics;

public sealed class CameraTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The camera stands 15 up and 10 back from the point it looks at, so their distance is the
    /// root of 15 * 15 + 10 * 10 = 325, about 18.03.
    /// </summary>
    private static Camera Add(string name, Action<Camera>? setup = null)
    {
        var item = new SceneObject(name);
        item.Transform.Position = new Vector3(3, 15, -10);
        item.Transform.LookAt(new Vector3(3, 0, 0));
        return item.Add(setup);
    }

    [Theory]
    [InlineData(540, 960, false)]
    [InlineData(2560, 1080, false)]
    [InlineData(540, 960, true)]
    public void Places_lead_from_the_world_to_the_screen_and_back(int width, int height, bool isOrthographic)
    {
        app.Window.Size = new Vector2(width, height);
        var camera = Add("camera", c => c.IsOrthographic = isOrthographic);

        var middle = camera.WorldToScreen(new Vector3(3, 0, 0));
        Assert.Equal(width / 2f, middle.X, 1f);
        Assert.Equal(height / 2f, middle.Y, 1f);
        // Z is the depth in world units, for both kinds of projection.
        Assert.Equal(MathF.Sqrt(325), middle.Z, 0.01f);

        // Right of the middle is right on the screen, further away is higher up.
        var place = new Vector3(4, 0, 2);
        var seen = camera.WorldToScreen(place);
        Assert.True(seen.X > middle.X && seen.Y > middle.Y);
        // The way back needs the depth in seen.Z. The ray below has only X and Y, and finds the
        // point by meeting height 0.
        Assert.True(Vector3.Distance(place, camera.ScreenToWorld(seen)) < 0.01f);
        var onDeck = camera.ScreenToRay(new Vector2(seen.X, seen.Y)).AtHeight(0);
        Assert.True(Vector3.Distance(place, onDeck!.Value) < 0.02f);
    }

    [Fact]
    public void A_part_of_the_window_and_a_target_have_their_own_pixels()
    {
        app.Window.Size = new Vector2(1000, 500);
        var half = Add("half", c => c.Viewport = new(0.5f, 0, 0.5f, 1));
        // The right half covers 500 to 1000, with its middle at 750. It is 500 by 500, hence the
        // aspect of 1.
        Assert.Equal(750, half.WorldToScreen(new Vector3(3, 0, 0)).X, 1f);
        Assert.Equal(1, half.Aspect);
        var icon = Add("icon", c => c.Target = new RenderTarget(64, 32));
        Assert.Equal(32, icon.WorldToScreen(new Vector3(3, 0, 0)).X, 0.1f);
        Assert.Equal(64 * 32, icon.Target!.Pixels.Length);
    }

    [Fact]
    public void The_main_camera_is_whichever_is_marked_and_on_now()
    {
        Assert.Null(Camera.Main);
        var plain = Add("plain");
        Add("into a picture", c => c.Target = new RenderTarget(8, 8));
        Assert.Same(plain, Camera.Main);
        var marked = Add("marked", c => c.IsMain = true);
        Assert.Same(marked, Camera.Main);
        // Main is looked up anew: with the marked camera switched off, the unmarked one takes over
        // again.
        marked.Object.SetActive(false);
        Assert.Same(plain, Camera.Main);
    }
}
