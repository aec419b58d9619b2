using Driftrow.Widgets;
using KyrraSDK.UI;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>UI images of the mascot. All show the render target of the single <see cref="MascotStage"/>.</summary>
internal static class Mascot
{
    /// <summary>
    /// Builds the head-and-hands image for the HUD's tile, with the <see cref="KyrraUIAvatar"/> through which screens animate the mascot.
    /// </summary>
    public static RawImage Face()
    {
        var stage = MascotStage.Get();
        var face = Make<RawImage>("Mascot")
            .With(image =>
            {
                image.Texture = stage.RenderTexture;
                image.Region = new UiRect(X: 0.08f, Y: 0.14f, Width: 0.84f, Height: 0.84f);
            });
        var loading = face.Put(Picture(Icons.Of("clock"), 48)).Named("Loading").At(Anchors.Center).Hidden();
        var disconnected = face.Put(Picture(Icons.Of("alert"), 48)).Named("Disconnected").At(Anchors.Center).Hidden();
        face.Object.Add<KyrraUIAvatar>(avatar =>
        {
            avatar.loadingOverlay = loading.Object;
            avatar.disconnectedOverlay = disconnected.Object;
            avatar.avatarAnimator = stage.Animator;
            avatar.incentiveAnimator = stage.Animator;
            avatar.kyryAvatar = stage.Animator.Object;
            avatar.kyryRenderPic = stage.CameraObject;
        });
        return face;
    }

    /// <summary>
    /// Builds a full-body image. When it appears the mascot plays <paramref name="state"/>, and it is rendered while the image is visible.
    /// </summary>
    public static RawImage Figure(float size, string state = MascotStates.ShowIncentive)
    {
        var stage = MascotStage.Get();
        var figure = Make<RawImage>("Mascot").Sized(size, size).With(image => image.Texture = stage.RenderTexture);
        figure.Object.Add<MascotView>(view =>
        {
            view.Stage = stage;
            view.State = state;
        });
        return figure;
    }
}
