using Driftrow.Widgets;

namespace Driftrow.Content.Scenes;

/// <summary>The overlay camera, which shows the raft's signs. Close-ups and mini-games switch it off to hide them all.</summary>
internal static class SignCamera
{
    private const string Name = "Sign Camera";

    /// <summary>Creates the overlay camera as a child of the main camera, and moves the sign layer to it.</summary>
    public static void Attach(Camera main)
    {
        var signs = Layers.Mask(Widget.SignLayer);
        main.LayerMask &= ~signs;
        var overlay = new SceneObject(Name, main.Transform).Add<Camera>(c =>
        {
            c.LayerMask = signs;
            c.IsOverlay = true;
            c.Depth = main.Depth + 1;
        });
        foreach (var screen in Engine.Scenes.FindAll<UICloseUpScreen>())
            screen.UIOverlayCamera = overlay;
    }

    public static Camera Find() => Engine.Scenes.FindAll<Camera>().First(static camera => camera.Object.Name == Name);
}
