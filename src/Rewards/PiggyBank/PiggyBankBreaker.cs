using System.Collections;

namespace KyrraSDK.PiggyBank;

/// <summary>
/// The pig of the claim screen. While <see cref="canBreak"/> is set, every tap cracks it further; <see cref="DoExplosion"/> bursts it.
/// </summary>
public sealed class PiggyBankBreaker : Component
{
    private const float CoinsAt = 0.1f;
    private const float ExplodedAt = 0.7f;
    private const float RetreatDistance = 20;

    public ShardedMesh mesh = null!;

    /// <summary>The pig's animator. The normalised time of its "Crack" state on layer 1 sets how many cracks are visible.</summary>
    public Animator pigAnim = null!;

    public int numTapsRequiredToBreak;

    /// <summary>Taps count only while this is set.</summary>
    public bool canBreak;

    public Transform scaleTransform = null!;
    public float totalScaleTime;
    public float explodeTime;

    /// <summary>The fraction by which a tap's pulse enlarges the pig: 0.1 is 10%.</summary>
    public float scaleIncreaasePercentage;

    public Func<float, float> scaleCurve = static t => t;
    public Func<float, float> explodeScaleCurve = static t => t;
    public Particles coinsPs = null!;
    public SceneObject[] rays = [];
    public SceneObject Shadow = null!;
    public Particles coinExplosion = null!;

    /// <summary>Raised once, by the tap after the one that completes the cracks.</summary>
    public Action? onReady;

    /// <summary>Raised in every frame of the last part of the burst.</summary>
    public Action? onExploded;

    /// <summary>Raised for every counted tap with the progress from 0 to 1.</summary>
    public readonly EventList<float> onTapped = new();

    /// <summary>Raised when the burst begins.</summary>
    public readonly Driftrow.Engine.EventList onBurst = new();

    /// <summary>Raised when the pig is whole again.</summary>
    public readonly Driftrow.Engine.EventList onReset = new();

    private bool isExploding;
    private bool setReady;
    private int currentTaps;
    private float scaleAnimation_t = 1;
    private Vector3 scaleStart;
    private Vector3 positionStart;

    /// <summary>Restores the unbroken pig and stops counting taps.</summary>
    public void ResetPig()
    {
        StopAllRoutines();
        canBreak = false;
        isExploding = false;
        setReady = false;
        currentTaps = 0;
        scaleAnimation_t = 1;
        scaleTransform.LocalScale = scaleStart;
        Transform.LocalPosition = positionStart;
        mesh.Weight = 0;
        Shadow.SetActive(true);
        SwitchRaysOff();
        SetCrackBlendWeght(0);
        onReset.Invoke();
    }

    /// <param name="amount">From 0 to 100.</param>
    public void SetCrackBlendWeght(int amount)
    {
        pigAnim.Play("Crack", amount / 100f, layer: 1);
        pigAnim.Enabled = true;
    }

    public void DoExplosion()
    {
        Shadow.SetActive(false);
        isExploding = true;
        setReady = false;
        StartRoutine(Explode());
    }

    public IEnumerator Explode()
    {
        pigAnim.Enabled = false;
        this.After(1, SwitchRaysOff);
        onBurst.Invoke();
        var start = Transform.LocalPosition;
        for (var progress = 0f; progress < 1; )
        {
            mesh.Weight = explodeScaleCurve(progress) * 100;
            var hadCoins = progress >= CoinsAt;
            progress += Clock.Delta / explodeTime;
            if (progress >= CoinsAt && !hadCoins)
                coinExplosion.Play();
            if (progress >= ExplodedAt)
            {
                Guard.Raise(onExploded);
                Transform.LocalPosition =
                    start + (Vector3.UnitZ * RetreatDistance * Math.Min(1, (progress - ExplodedAt) / (1 - ExplodedAt)));
            }

            yield return null;
        }

        mesh.Weight = 100;
    }

    protected override void OnCreated()
    {
        scaleStart = scaleTransform.LocalScale;
        positionStart = Transform.LocalPosition;
    }

    protected override void OnFrame()
    {
        if (!canBreak || isExploding)
            return;
        if (Pointer.WentDown)
            CountTap();
        if (scaleAnimation_t < 1)
            scaleAnimation_t += Clock.Delta / totalScaleTime;
        var pulse = scaleAnimation_t < 1 ? Math.Clamp(scaleCurve(scaleAnimation_t), 0, 1) : 0;
        scaleTransform.LocalScale = scaleStart * (1 + (scaleIncreaasePercentage * pulse));
    }

    private void CountTap()
    {
        // The amount is computed from the tap count before this tap.
        var amount = (int)MathF.Round((float)currentTaps++ / numTapsRequiredToBreak * 100);
        KyrraSettings.Haptics.PlayLightHaptic();
        if (amount < 100)
        {
            SetCrackBlendWeght(amount);
            var ray = (int)MathF.Round(Math.Clamp((amount / 100f) + 0.25f, 0, 1) * rays.Length) - 1;
            if (ray >= 0)
                rays[ray].SetActive(true);
        }

        scaleAnimation_t = 0;
        coinsPs.Play();
        onTapped.Invoke(Math.Min(1, amount / 100f));
        if (amount < 100 || setReady)
            return;
        setReady = true;
        Guard.Raise(onReady);
    }

    private void SwitchRaysOff() => Array.ForEach(rays, static ray => ray.SetActive(false));
}
