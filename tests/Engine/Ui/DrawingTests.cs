/*
 * Puts elements on a canvas in a headless window of 1080 by 1920, steps the app and checks the
 * quads that the UI system would draw. Element positions count from the middle of the canvas with
 * y upwards, while quad origins and clips count from the top left with y downwards, so the middle
 * is (540, 960). The blend runs from 0 for the previous frame to 1 for the latest.
 */
using System.Numerics;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Tests.Ui;

public sealed class DrawingTests : IDisposable
{
    private static readonly BoxLook white = new() { Fill = Color.White };

    private readonly HeadlessApp app = new();
    /// <summary>
    /// Initialisers run in the order of the text, so the app exists before the canvas is made.
    /// </summary>
    private readonly Canvas canvas = Make<Canvas>();

    public DrawingTests() => app.Window.Size = new Vector2(1080, 1920);

    public void Dispose() => app.Dispose();

    private UiQuad[] Quads(float blend = 1) => app.Host.Get<UiSystem>().Draw(blend).Quads.ToArray();

    private Vector2 Place(float blend = 1)
    {
        var quad = Quads(blend)[0];
        return new Vector2(quad.Origin.X, quad.Origin.Y);
    }

    [Fact]
    public void Motion_is_blended_and_a_leap_is_not()
    {
        var box = canvas.Put(Make<UiElement>().WithLook(white).Sized(100, 100));
        app.Step();
        Assert.Equal(new Vector2(540, 960), Place(0));
        box.Position = new Vector2(60, 30);
        box.Alpha = 0.5f;
        app.Step();
        // Half of the way to (60, 30) is (30, 15), and upwards means less: 960 - 15 = 945.
        Assert.Equal(new Vector2(570, 945), Place(0.5f));
        // The top byte holds the alpha. Halfway between 1 and 0.5 is 0.75, and 0.75 * 255 is cut
        // to 191.
        Assert.Equal(191, (int)(Quads(0.5f)[0].Top >> 24));
        box.Position = new Vector2(0, 900);
        app.Step();
        // A jump from 30 to 900 is shown at its end at once, 960 - 900 = 60; blended it would be
        // at 495.
        Assert.Equal(new Vector2(540, 60), Place(0.5f));

        // The new element takes the first place and moves the box to quad 1. The blend must follow
        // the element and not the index: halfway from 900 to 860 is 880, so 960 - 880 = 80.
        canvas.Put(Make<UiElement>().WithLook(white).Sized(10, 10)).Transform.SiblingIndex = 0;
        box.Position = new Vector2(0, 860);
        app.Step();
        Assert.Equal(80, Quads(0.5f)[1].Origin.Y);
    }

    [Fact]
    public void A_half_filled_picture_shows_half_of_its_texture()
    {
        var image = canvas.Put(Picture(new Sprite(new Texture(8, 8)), 100));
        foreach (
            var (from, area, region) in new[]
            {
                (FillFrom.Left, new Vector4(-50, -50, 25, 100), new Vector4(0, 0, 0.25f, 1)),
                (FillFrom.Right, new Vector4(25, -50, 25, 100), new Vector4(0.75f, 0, 0.25f, 1)),
                (FillFrom.Bottom, new Vector4(-50, -50, 100, 25), new Vector4(0, 0.75f, 1, 0.25f)),
                (FillFrom.Top, new Vector4(-50, 25, 100, 25), new Vector4(0, 0, 1, 0.25f)),
            }
        )
        {
            // A quarter of 100 gives strips 25 wide or high. Areas count y upwards and texture
            // regions downwards, so the bottom strip starts at 0.75 of the texture.
            image.FillAmount = 0.25f;
            image.FillFrom = from;
            app.Step(2);
            var quad = Quads()[0];
            Assert.Equal((area, region), (quad.Area, quad.Region));
        }
    }

    [Fact]
    public void Clips_lie_within_one_another()
    {
        var outer = canvas.Put(Stack().Sized(200, 200).With(e => e.Clips = true));
        var inner = outer.Put(Stack().Sized(200, 200).With(e => e.Clips = true));
        inner.Position = new Vector2(50, 0);
        inner.Put(Make<UiElement>().WithLook(white).Sized(400, 400));
        app.Step(2);
        // The outer clip spans 440 to 640 across and the inner 490 to 690, so 490 to 640 is left.
        // The order is left, top, right, bottom.
        Assert.Equal(new Vector4(490, 860, 640, 1060), Quads()[0].Clip);
    }

    [Fact]
    public void A_long_text_stays_within_the_border_of_its_field()
    {
        var field = canvas.Put(Make<TextField>().Sized(200, 100));
        field.Text = new string('m', 50);
        app.Step(2);
        // The field spans 440 to 640 and 910 to 1010; the clip lies 5 inside on each side.
        Assert.Equal(new Vector4(445, 915, 635, 1005), Quads()[^1].Clip);
    }

    [Fact]
    public void A_row_that_was_slid_out_of_the_clip_still_shows_the_page_within_it()
    {
        var view = canvas.Put(Stack().Sized(200, 200).With(e => e.Clips = true));
        var row = view.Put(Stack().WithLook(white).Sized(200, 200));
        row.Put(Make<UiElement>().WithLook(white).Sized(200, 200)).Position = new Vector2(400, 0);
        // The row now lies wholly outside the view while its child, offset by 400 the other way,
        // is back in the middle. Skipping the children of a hidden row would lose it, and the
        // row's own box must not be drawn.
        row.Position = new Vector2(-400, 0);
        app.Step(2);
        Assert.Single(Quads());
        Assert.Equal(new Vector2(540, 960), Place());
    }

    [Fact]
    public void A_sign_in_the_world_stands_where_its_object_is_seen()
    {
        var camera = new Engine.SceneObject("eye").Add<Camera>();
        camera.Transform.LocalPosition = new Vector3(0, 4, -10);
        camera.Transform.LookAt(Vector3.Zero);
        var sign = Make<Canvas>("sign");
        sign.Kind = CanvasKind.World;
        // Makes the panel of 100 by 50 measure 1 by 0.5 in the world.
        sign.Transform.LocalScale = new Vector3(0.01f);
        sign.Transform.LocalPosition = new Vector3(1, 2, 3);
        sign.Put(Make<Panel>().WithLook(white).Sized(100, 50));
        app.Step();
        var seen = camera.WorldToScreen(sign.Transform.Position);
        Assert.Equal(seen.X, Place().X, 0.1f);
        // WorldToScreen counts y from the bottom, the quad from the top.
        Assert.Equal(1920 - seen.Y, Place().Y, 0.1f);
        Assert.Equal(seen.X, sign.ScreenPosition.X, 0.1f);
        Assert.Single(UiInput.HitsAt(sign.ScreenPosition));

        // Turns the camera away, so that the sign is behind it.
        camera.Transform.LocalAngles = new Vector3(0, 180, 0);
        app.Step();
        Assert.Empty(Quads());
    }

    [Fact]
    public void A_sign_of_another_layer_comes_and_goes_with_the_camera_that_shows_it()
    {
        var eye = new Engine.SceneObject("eye") { Transform = { LocalPosition = new Vector3(0, 0, -10) } };
        eye.Add<Camera>(static c =>
        {
            c.IsMain = true;
            // Layer 1 is bit 1, value 2: this camera shows everything but that layer, and the
            // overlay shows nothing else.
            c.LayerMask = ~2;
        });
        var overlay = new Engine.SceneObject("overlay", eye.Transform).Add<Camera>(static c =>
        {
            c.LayerMask = 2;
            // Differs from the main camera's view, so the sign's place on the screen tells which
            // camera was used for it.
            c.FieldOfView = 20;
        });
        var sign = Make<Canvas>("sign");
        sign.Kind = CanvasKind.World;
        sign.Object.Layer = 1;
        sign.Transform.LocalScale = new Vector3(0.01f);
        sign.Transform.LocalPosition = new Vector3(0, 1, 0);
        sign.Put(Make<Panel>().WithLook(white).Sized(100, 50));
        app.Step();
        Assert.Equal(overlay.WorldToScreen(sign.Transform.Position).Y, sign.ScreenPosition.Y, 0.1f);
        Assert.Single(Quads());

        // With the overlay off, no camera shows layer 1.
        overlay.Enabled = false;
        app.Step();
        Assert.Empty(Quads());
        Assert.Empty(UiInput.HitsAt(new Vector2(540, 960)));
    }
}
