/// <summary>
/// Lets several screens turn the camera to something for a while. The last one counts, and giving back undoes nothing but
/// one's own view.
/// </summary>
public static class BorrowedCamera
{
    private static readonly PerHost<List<View>> views = new(static () => []);

    /// <summary>Whether the camera is near to something, instead of high above the player.</summary>
    public static bool IsTaken => views.Value.Count > 0;

    /// <param name="who">Gives it back later.</param>
    /// <param name="target">What to look at.</param>
    /// <param name="offset">Where the camera stands, seen from the target.</param>
    /// <param name="lookOffset">Where it looks, seen from the target.</param>
    /// <param name="hidesGoods">Whether carried stacks would be in the way.</param>
    public static void Take(Component who, Transform target, Vector3 offset, Vector3 lookOffset = default, bool hidesGoods = true)
    {
        GiveBack(who);
        if (views.Value.Count > 0) CameraFollow.instance?.CancelOverride();
        views.Value.Add(new View(who, target, offset, lookOffset, hidesGoods));
        Show(views.Value[^1]);
        if (hidesGoods) InventoryDisplay.isVisible = false;
    }

    /// <summary>Does nothing for whoever has no view.</summary>
    public static void GiveBack(Component who)
    {
        var own = views.Value.FindIndex(view => view.Who == who);
        if (own < 0) return;
        var (isShown, hidGoods) = (own == views.Value.Count - 1, views.Value[own].HidesGoods);
        views.Value.RemoveAt(own);
        views.Value.RemoveAll(static view => !view.Who.IsAlive() || !view.Target.IsAlive());
        if (hidGoods) InventoryDisplay.isVisible = !views.Value.Exists(static view => view.HidesGoods);
        if (!isShown) return;
        CameraFollow.instance?.CancelOverride();
        if (views.Value.Count > 0) Show(views.Value[^1]);
    }

    private static void Show(View view) => CameraFollow.instance?.SetOverrideTarget(view.Target, view.Offset, view.LookOffset);

    private sealed record View(Component Who, Transform Target, Vector3 Offset, Vector3 LookOffset, bool HidesGoods);
}
