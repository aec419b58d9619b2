/// <summary>Spawns short-lived effects in the world. An effect is skipped if the manager or its template is missing.</summary>
public sealed class FXManager : Component
{
    /// <summary>
    /// Shared by flights to fixed points and to moving targets, so both take equally long.
    /// </summary>
    private const float FlightTime = 0.5f;

    public Template? coin;

    /// <summary>A flying coin; must contain a label for the amount.</summary>
    public Template? amountCoin;

    /// <summary>The coin burst. It must destroy itself, as must the damage number and the harvest particles.</summary>
    public Template? coinExplosion;

    /// <summary>A flying resource icon; must contain an image and a label.</summary>
    public Template? resource;
    public Template? damageNumber;
    public Template? harvestParticle;
    public Template? splashFish;
    public Template? floatingText;
    public Template? goldenTool;
    public Template? confetti;
    public Template? waterSplash;

    /// <summary>
    /// Set in OnCreated. The static methods reach templates through a null-conditional access, so a
    /// call made without a manager yields a null template and Make builds nothing.
    /// </summary>
    public static FXManager? instance => SceneSingleton<FXManager>.Current;

    public static void MakeCoinExplosion(Vector3 position)
    {
        Make(instance?.coinExplosion, position);
        // Runs whether or not a burst was built, so the device still vibrates when the template is
        // missing.
        HapticUtil.Haptic(HapticKind.MediumImpact);
    }

    /// <summary>
    /// The "n0" format rounds to a whole number and groups the digits by the current culture:
    /// 1234.6 becomes 1,235 in English. Coins use Currency.Format instead.
    /// </summary>
    public static void MakeDamageNumber(double amount, Vector3 position) =>
        Make(instance?.damageNumber, position, number => SetLabel(number, amount.ToString("n0")));

    public static void MakeHarvestParticle(Vector3 position) => Make(instance?.harvestParticle, position);

    /// <summary>
    /// A random yaw keeps splashes from all facing the same way. The copy is destroyed after 6
    /// seconds.
    /// </summary>
    public static void MakeSplashFish(Vector3 position) =>
        MakeTemporary(6, instance?.splashFish, position, fish => fish.Transform.LocalRotation = Angles.Yaw(Chance.Range(0, 360)));

    /// <summary>
    /// Returns the text object so that the caller can adjust it, or null if none was built. The
    /// object is destroyed after one second, so the reference must not be kept longer.
    /// </summary>
    public static SceneObject? MakeFloatingText(string text, Vector3 position, float scaleFactor, Color? color = null) =>
        MakeTemporary(
            1,
            instance?.floatingText,
            position,
            floating =>
            {
                // Multiplies the template's own scale instead of replacing it: a template at 0.5
                // with a factor of 2 ends at 1.
                floating.Transform.LocalScale *= scaleFactor;
                SetLabel(floating, text, color);
            }
        );

    public static void MakeFloatingText(string text, Vector3 position, Color? color = null) => MakeFloatingText(text, position, 1, color);

    public static void MakeConfetti(Vector3 position) => MakeTemporary(2, instance?.confetti, position);

    /// <param name="position">The splash position; its y is replaced by the water level.</param>
    public static void MakeWaterSplash(Vector3 position) => MakeTemporary(5, instance?.waterSplash, position with { Y = -0.035f });

    public static void MakeCoin(Vector3 start, Vector3 end, float heightCurve) => FlyTo(Make(instance?.coin, start), end, heightCurve);

    /// <summary>
    /// The four-argument call picks the FlyTo overload path: the two-argument MakeAmountCoin builds
    /// and labels the coin, and a null result passes through harmlessly.
    /// </summary>
    public static void MakeAmountCoin(double amount, Vector3 start, Vector3 end, float heightCurve, bool withExplosion) =>
        FlyTo(MakeAmountCoin(amount, start), end, heightCurve, withExplosion);

    /// <summary>Spawns a coin that follows a moving target, or flies to its last position if it is destroyed.</summary>
    public static void MakeAmountCoin(double amount, Vector3 start, Transform end, float heightCurve, bool withExplosion)
    {
        // Stops when no coin was built, since the code below dereferences it.
        if (MakeAmountCoin(amount, start) is not { } coin)
            return;
        // Passes the target's Transform so the end of the arc can move during the flight, which
        // FlyTo cannot do with its fixed point.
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
        var flying = Make(
            instance?.resource,
            start,
            copy =>
            {
                // The amount goes through Currency.Format, as on coins.
                SetLabel(copy, Currency.Format(amount));
                if (copy.GetInChildren<Image>(includeInactive: true) is { } image)
                    image.Sprite = ResourceManager.GetData(resource)?.icon;
            }
        );
        FlyTo(flying, end, heightCurve);
    }

    protected override void OnCreated() => SceneSingleton<FXManager>.Current = this;

    /// <summary>
    /// All effects are built here. The position is set before the optional setup runs, so a setup
    /// can rely on it or change it. With a null template neither step happens and the result is
    /// null.
    /// </summary>
    private static SceneObject? Make(Template? template, Vector3 position, Action<SceneObject>? setup = null) =>
        template?.Build(
            null,
            copy =>
            {
                copy.Transform.Position = position;
                setup?.Invoke(copy);
            }
        );

    /// <summary>Spawns an effect that is destroyed after a real-time delay.</summary>
    private static SceneObject? MakeTemporary(float seconds, Template? template, Vector3 position, Action<SceneObject>? setup = null)
    {
        // Only an effect that exists gets a timed removal.
        if (Make(template, position, setup) is not { } effect)
            return null;
        CInvoker.InvokeDelayed(() => Scenes.Destroy(effect), seconds);
        return effect;
    }

    /// <summary>
    /// Writes to the first label found, including inactive ones, and does nothing if there is none.
    /// A null colour leaves the template's colour and outline untouched.
    /// </summary>
    private static void SetLabel(SceneObject effect, string text, Color? color = null)
    {
        if (effect.GetInChildren<Label>(includeInactive: true) is not { } label)
            return;
        label.Text = text;
        if (color is not { } given)
            return;
        // The test below looks at green alone, so pure blue also gets a white outline, while a
        // green value of exactly 0.25 keeps the template's.
        label.Color = given;

        // A colour without green, such as pure red, is too dark for the usual outline.
        if (given.G < 0.25f)
            label.TextLook = label.TextLook with { OutlineColor = Color.White };
    }

    private static SceneObject? MakeAmountCoin(double amount, Vector3 start) =>
        Make(instance?.amountCoin, start, copy => SetLabel(copy, Currency.Format(amount)));

    /// <summary>
    /// Common path for flights to a fixed point. It accepts null so that callers can pass the
    /// result of Make unchecked.
    /// </summary>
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
    /// Runs when a flight completes, and is the only place here where flying objects are destroyed.
    /// </summary>
    private static void FinishFlight(SceneObject flying, bool withExplosion)
    {
        // Must be read before the destruction, as the burst is placed half a unit above this
        // point.
        var position = flying.Transform.Position;
        Scenes.Destroy(flying);
        if (withExplosion)
            MakeCoinExplosion(position + (Vector3.UnitY * 0.5f));
    }
}
