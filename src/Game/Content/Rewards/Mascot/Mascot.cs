using Driftrow.Widgets;
using KyrraSDK.UI;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>Pictures of the mascot. All show the one model of the <see cref="MascotStage"/>.</summary>
internal static class Mascot
{
    /// <summary>Head and hands, for the HUD's tile. It carries the component through which other screens move the mascot.</summary>
    public static RawImage Face()
    {
        var stage = MascotStage.Get();
        var face = Make<RawImage>("Mascot")
            .With(image =>
            {
                image.Texture = stage.Picture;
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

    /// <summary>The whole animal. While it is shown the mascot keeps moving, beginning with a state.</summary>
    public static RawImage Figure(float size, string state = MascotStates.ShowIncentive)
    {
        var stage = MascotStage.Get();
        var figure = Make<RawImage>("Mascot").Sized(size, size).With(image => image.Texture = stage.Picture);
        figure.Object.Add<MascotView>(view =>
        {
            view.Stage = stage;
            view.State = state;
        });
        return figure;
    }
}
