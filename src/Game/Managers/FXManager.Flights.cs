// Coins and resource icons that fly in an arc to their destination.
public sealed partial class FXManager
{
    private const float FlightTime = 0.5f;

    /// <summary>
    /// When the manager or its template is missing, Make returns null and FlyTo does nothing.
    /// </summary>
    public static void MakeCoin(Vector3 start, Vector3 end, float heightCurve) => FlyTo(Make(instance?.coin, start), end, heightCurve);

    public static void MakeAmountCoin(double amount, Vector3 start, Vector3 end, float heightCurve, bool withExplosion) =>
        FlyTo(MakeAmountCoin(amount, start), end, heightCurve, withExplosion);

    /// <summary>Spawns a coin that follows a moving target, or flies to its last position if it is destroyed.</summary>
    public static void MakeAmountCoin(double amount, Vector3 start, Transform end, float heightCurve, bool withExplosion)
    {
        // Without a coin there is nothing to animate, so FinishFlight never runs and no burst
        // appears either.
        if (MakeAmountCoin(amount, start) is not { } coin)
            return;
        // Hands over the target's Transform instead of a fixed point, which lets the animation
        // track it; FlyTo only takes a position.
        SimpleAnimation.AnimatePositionHeightCurve(
            FlightTime,
            coin.Transform,
            end,
            heightCurve,
            () => FinishFlight(coin, withExplosion),
            SimpleAnimation.TimeStep.SMOOTH
        );
    }

    public static void MakeResource(ResourceManager.Type resource, int amount, Vector3 start, Vector3 end, float heightCurve)
    {
        // The label and icon are filled in by the callback that Make runs while building, before
        // the flight starts.
        var flying = Make(
            instance?.resource,
            start,
            copy =>
            {
                SetLabel(copy, Currency.Format(amount));
                // Inactive children are searched too. If the resource has no data, the sprite
                // becomes null.
                if (copy.GetInChildren<Image>(includeInactive: true) is { } image)
                    image.Sprite = ResourceManager.GetData(resource)?.icon;
            }
        );
        FlyTo(flying, end, heightCurve);
    }

    private static SceneObject? MakeAmountCoin(double amount, Vector3 start) =>
        Make(instance?.amountCoin, start, copy => SetLabel(copy, Currency.Format(amount)));

    private static void FlyTo(SceneObject? flying, Vector3 end, float heightCurve, bool withExplosion = false)
    {
        if (flying == null)
            return;
        SimpleAnimation.AnimatePositionHeightCurve(
            FlightTime,
            flying.Transform,
            end,
            heightCurve,
            () => FinishFlight(flying, withExplosion),
            SimpleAnimation.TimeStep.SMOOTH
        );
    }

    /// <summary>
    /// Completion callback of both kinds of flight: it removes the flying object, then optionally
    /// starts the burst where it ended.
    /// </summary>
    private static void FinishFlight(SceneObject flying, bool withExplosion)
    {
        // Read before the object is destroyed, because the burst still needs the place. It appears
        // half a unit higher: an end height of 2 gives 2.5.
        var position = flying.Transform.Position;
        Scenes.Destroy(flying);
        if (withExplosion)
            MakeCoinExplosion(position + (Vector3.UnitY * 0.5f));
    }
}
