/// <summary>Short-lived effects in the world.</summary>
public sealed class FXManager : Component
{
    /// <summary>
    /// The null! on these templates only quiets the compiler: one that is not assigned from outside
    /// is null at run time in spite of its type.
    /// </summary>
    public Template coin = null!;
    public Template amountCoin = null!;
    public Template coinExplosion = null!;
    public Template resource = null!;
    public Template damageNumber = null!;
    public Template harvestParticle = null!;
    public Template splashFish = null!;
    public Template floatingText = null!;
    public Template goldenTool = null!;
    public Template confetti = null!;
    public Template waterSplash = null!;

    /// <summary>
    /// Can be null, for instance before a manager has been created, so callers must check it. The
    /// Make methods are static and can be called without an instance.
    /// </summary>
    public static FXManager? instance => SceneSingle<FXManager>.Current;

    public static void MakeCoin(Vector3 start, Vector3 end, float heightCurve) { } // TODO

    public static void MakeAmountCoin(double amount, Vector3 start, Vector3 end, float heightCurve, bool withExplosion) { } // TODO

    /// <summary>A coin that finds a moving target.</summary>
    public static void MakeAmountCoin(double amount, Vector3 start, Transform end, float heightCurve, bool withExplosion) { } // TODO

    public static void MakeCoinExplosion(Vector3 position) { } // TODO

    public static void MakeResource(ResourceManager.Type resource, int amount, Vector3 start, Vector3 end, float heightCurve) { } // TODO

    public static void MakeDamageNumber(double amount, Vector3 position) { } // TODO

    public static void MakeHarvestParticle(Vector3 position) { } // TODO

    public static void MakeSplashFish(Vector3 position) { } // TODO

    public static void MakeFloatingText(string text, Vector3 position, float scaleFactor, Color? color = null) { } // TODO

    /// <summary>
    /// Passes a scale of 1 as the third argument, which selects the longer overload, so this does
    /// not call itself. A call with only a text and a position lands here, because the other
    /// overload requires a scale.
    /// </summary>
    public static void MakeFloatingText(string text, Vector3 position, Color? color = null) => MakeFloatingText(text, position, 1, color);

    public static void MakeConfetti(Vector3 position) { } // TODO

    public static void MakeWaterSplash(Vector3 position) { } // TODO

    protected override void OnCreated() => SceneSingle<FXManager>.Current = this;
}
