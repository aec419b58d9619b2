/*
 * Tests the figures' outfits and tears, the player for named animations and the rendering of item
 * portraits. Scenes are built by hand from bare objects, and callbacks write into a shared list
 * that shows what was told, how often and in which order. Most checks let the app run to just
 * before and just after a moment, so they depend on the two-second lengths that the Player helper
 * sets.
 */
using System.Numerics;
using Driftrow.Content.Models.Items;
using Driftrow.Engine;
using Driftrow.Engine.Animation;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Foundation;

public sealed class CharacterKitTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly List<string> told = [];

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_figure_wears_what_its_style_names()
    {
        var hats = new SceneObject("Hats");
        var straw = new SceneObject("straw", hats.Transform);
        var cap = new SceneObject("cap", hats.Transform);
        var hair = new SceneObject("Hair", hats.Transform);
        var figure = new SceneObject("Figure").Add<CasualCharacter>(c =>
        {
            c.hatsAuto = hats.Transform;
            c.hairAuto = hair.Transform;
        });
        figure.AutoFill();
        // Three objects hang under the hats, but the holder of the hair is not taken for one. No
        // holder was named for shoes, so that list stays empty.
        Assert.Equal((2, 0), (figure.hats.Count, figure.shoes.Count));
        figure.style.hat = "cap";
        figure.RefreshStyle();
        Assert.Equal((false, true), (straw.ActiveSelf, cap.ActiveSelf));
        figure.style.hat = "";
        figure.RefreshStyle();
        Assert.False(cap.ActiveSelf);
    }

    [Fact]
    public void Crying_ends_in_real_time_once_while_the_tears_keep_game_time()
    {
        var tears = new SceneObject("Tears");
        var drops = tears.Add<MeshRenderer>();
        tears.SetActive(false);
        var figure = new SceneObject("Figure").Add<CasualCharacter>(c => c.tears = tears);
        // Game time stands still from here, while app.Run lets real time go on. The callback must
        // come after two real seconds nevertheless.
        Clock.Scale = 0;
        figure.DoSadReaction(crying: true, () => told.Add("cried"));
        Assert.True(figure.isCrying && tears.ActiveSelf);
        app.Run(1.9);
        Assert.Empty(told);
        app.Run(0.2);
        // The end was told by the timer already; a late call from the animation must not tell it
        // again.
        figure.OnAnimationFinished();
        Assert.Equal(["cried"], told);
        // No game time has passed, so the tears have not begun to vanish. They reach 1 only after
        // the clock runs again.
        Assert.Equal(0, drops.Material.GetFloat(Material.Clip));

        Clock.Scale = 1;
        app.Run(2.1);
        Assert.Equal(1, drops.Material.GetFloat(Material.Clip));
        figure.Idle();
        Assert.False(figure.isCrying || tears.ActiveSelf);
        // A sad reaction without crying shows no tears, and it must accept that there is no
        // callback.
        figure.DoSadReaction(crying: false, null);
        Assert.False(figure.isCrying || tears.ActiveSelf);
    }

    [Fact]
    public void An_animation_tells_its_hit_and_end_and_shows_its_props()
    {
        var prop = new SceneObject("Prop");
        prop.SetActive(false);
        var player = Player(prop);
        player.PlayAnimation("wave", () => told.Add("wave ended"), () => told.Add("wave hit"));
        Assert.True(prop.ActiveSelf && player.IsPlayingAnimation("") && player.IsPlayingAnimation("wave"));
        // Not forced, so it is ignored while wave is playing.
        player.PlayAnimation("jump", overrideCurrentForce: false);
        app.Run(1);
        Assert.True(player.IsPlayingAnimation("wave"));

        // Forced by default, so it ends wave early: wave has told its hit and its end by now, and
        // its prop is hidden.
        player.PlayAnimation("jump", () => told.Add("jump ended"), null);
        Assert.Equal(["wave hit", "wave ended"], told);
        Assert.False(prop.ActiveSelf);
        // 2.5 seconds after wave began its own timer would be due, but its end was told already
        // and must not come twice. Jump needs another half second.
        app.Run(1.5);
        Assert.Equal(2, told.Count);
        app.Run(0.6);
        Assert.Equal("jump ended", told[^1]);
        Assert.False(player.IsPlayingAnimation(null));
    }

    [Fact]
    public void The_timer_of_a_cancelled_play_leaves_the_next_one_alone()
    {
        // The first two plays would end at 2 seconds and the third, begun at 1, ends at 3. At 2.5
        // nothing may have been told, so neither old timer has spoken for itself or ended the
        // third play.
        var player = Player();
        player.PlayAnimation("wave", () => told.Add("wave"), null);
        player.CancelAnimation();
        player.PlayAnimation("jump", () => told.Add("jump"), null);
        app.Run(1);
        player.CancelAnimation();
        player.PlayAnimation("wave", () => told.Add("again"), null);
        app.Run(1.5);
        Assert.Empty(told);
        // This time no other play follows, and the cancelled one still tells its end, once.
        player.CancelAnimation();
        app.Run(1);
        Assert.Equal(["again"], told);
    }

    [Fact]
    public void A_portrait_has_its_size_and_leaves_nothing_behind()
    {
        var studio = new SceneObject("Studio");
        var camera = new SceneObject("Camera", studio.Transform).Add<Camera>(c =>
        {
            c.IsOrthographic = true;
            c.Enabled = false;
        });
        studio.Add<IconRenderer>(r =>
        {
            r.camera = camera;
            r.mount = studio.Transform;
        });
        // Counted after the studio is built, so a difference could come only from the copy that
        // RenderIcon makes and hands to the callback.
        var before = Scenes.FindAll<Transform>().Count;

        var icon = IconRenderer.instance!.RenderIcon(
            ItemCatalog.Of(ResourceManager.Type.FISH),
            copy => copy.Transform.LocalScale = Vector3.One * 3,
            128
        );

        Assert.Equal((128, 128), (icon.Width, icon.Height));
        Assert.Equal(before, Scenes.FindAll<Transform>().Count);
    }

    /// <summary>
    /// Builds a player with two animations, wave and jump, where wave shows the given prop, if any.
    /// </summary>
    private static GenericAnimation Player(SceneObject? prop = null)
    {
        // The clip lasts one second and moves nothing. The ends in the tests come after two, so it
        // is clipLength in the preset that times them.
        var still = new Clip(1, static (_, _) => { });
        var animator = new SceneObject("Figure").Add<Animator>(a =>
            a.Controller = new AnimatorController(new AnimatorState("Wave", still), new AnimatorState("Jump", still))
        );
        return animator.Object.Add<GenericAnimation>(g =>
        {
            g.animator = animator;
            g.preset = new AnimationPreset
            {
                animations =
                [
                    new()
                    {
                        // The type is the name that PlayAnimation is called with; sequenceName
                        // must match a state of the controller above.
                        type = "wave",
                        sequenceName = "Wave",
                        clipLength = 2,
                        equipItems = prop == null ? [] : [new() { item = prop }],
                    },
                    new()
                    {
                        type = "jump",
                        sequenceName = "Jump",
                        clipLength = 2,
                    },
                ],
            };
        });
    }
}
