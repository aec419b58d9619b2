/// <summary>
/// The one way to turn the follow camera to something. The newest view is shown; views are taken and given back in any
/// order, and when none is left the camera follows the player.
/// </summary>
public static class BorrowedCamera
{
    /// <summary>Whether the camera shows a close-up, instead of following a character from above.</summary>
    public static bool IsTaken => Views.IsCloseUp;

    /// <summary>Whose view is shown; null while the camera follows the player.</summary>
    public static Component? Owner => Views.Owner;

    private static CameraViews Views => Host.Current.Get<CameraViews>();

    /// <summary>Shows a close-up, in place of the owner's earlier view if it has one.</summary>
    /// <param name="owner">Gives it back later; the view also ends when the owner or the target is destroyed.</param>
    /// <param name="target">What to look at.</param>
    /// <param name="offset">Where the camera stands, relative to the target.</param>
    /// <param name="lookOffset">Where it looks, relative to the target.</param>
    /// <param name="hidesGoods">Whether carried stacks would be in the way.</param>
    /// <param name="snap">Jumps there instead of gliding.</param>
    public static void Take(
        Component owner,
        Transform target,
        Vector3 offset,
        Vector3 lookOffset = default,
        bool hidesGoods = true,
        bool snap = false
    ) => Views.Add(new CameraViews.View(owner, target, offset, lookOffset, hidesGoods, IsCloseUp: true), snap);

    /// <summary>Jumps to another character and follows it as it follows the player.</summary>
    public static void Follow(Component owner, Transform character) =>
        Views.Add(new CameraViews.View(owner, character, null, Vector3.Zero, HidesGoods: false, IsCloseUp: false), snap: true);

    /// <summary>Ends the owner's view; does nothing when it has none.</summary>
    /// <param name="owner">Who took the view.</param>
    /// <param name="snap">Jumps to the view that is then shown instead of gliding.</param>
    public static void GiveBack(Component owner, bool snap = false)
    {
        Views.Remove(view => view.Owner == owner);
        if (snap && CameraFollow.instance is { } camera && camera.target.IsAlive())
            camera.RefreshInstant(camera.target.Position);
    }
}
