/// <summary>
/// The single entry point for pointing the follow camera at another target. The newest view is shown; views can be taken and given back in
/// any order, and when none is left the camera follows the player.
/// </summary>
public static class BorrowedCamera
{
    /// <summary>Whether the camera shows a close-up, instead of following a character from above.</summary>
    public static bool IsTaken => Views.IsCloseUp;

    /// <summary>The owner of the current view; null while the camera follows the player.</summary>
    public static Component? Owner => Views.Owner;

    private static CameraViews Views => Host.Current.Get<CameraViews>();

    /// <summary>Shows a close-up, replacing the owner's earlier view if it has one.</summary>
    /// <param name="owner">
    /// The component that releases the view later. The view also ends when the owner or the target is destroyed.
    /// </param>
    /// <param name="target">The transform to look at.</param>
    /// <param name="offset">Camera position relative to the target.</param>
    /// <param name="lookOffset">Look-at point relative to the target.</param>
    /// <param name="hidesGoods">Whether to hide carried stacks during the close-up.</param>
    /// <param name="snap">Whether to cut to the view instead of moving smoothly.</param>
    public static void Take(
        Component owner,
        Transform target,
        Vector3 offset,
        Vector3 lookOffset = default,
        bool hidesGoods = true,
        bool snap = false
    ) => Views.Add(new CameraViews.View(owner, target, offset, lookOffset, hidesGoods, IsCloseUp: true), snap);

    /// <summary>Cuts to another character and follows it with the normal follow offset.</summary>
    public static void Follow(Component owner, Transform character) =>
        Views.Add(new CameraViews.View(owner, character, null, Vector3.Zero, HidesGoods: false, IsCloseUp: false), snap: true);

    /// <summary>Ends the owner's view; does nothing when it has none.</summary>
    /// <param name="owner">The component that took the view.</param>
    /// <param name="snap">Whether to cut to the next view instead of moving smoothly.</param>
    public static void GiveBack(Component owner, bool snap = false)
    {
        Views.Remove(view => view.Owner == owner);
        if (snap && CameraFollow.instance is { } camera && camera.target.IsAlive())
            camera.RefreshInstant(camera.target.Position);
    }
}
