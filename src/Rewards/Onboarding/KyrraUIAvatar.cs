/*
 * Displays the mascot and plays its animations on request. OnRefresh reveals the model and hides
 * both overlays; it runs when the object starts or is enabled, and as the listener's callback for
 * user data. The static PlayAnim reaches the mascot through the instance that OnCreated registers,
 * so callers need no reference to it.
 */
namespace KyrraSDK.UI;

/// <summary>
/// Controls the mascot of the rewards screens. Attach it to the object of the <see cref="RawImage"/> that displays the mascot.
/// </summary>
public sealed class KyrraUIAvatar : ServerDataListener<User>
{
    private const float TestDelay = 0.2f;

    /// <summary>
    /// Backs onAvatarLoaded; null while nothing is subscribed.
    /// </summary>
    private static readonly PerHost<Action<Animator>?> loaded = new();

    public SceneObject loadingOverlay = null!;
    public SceneObject disconnectedOverlay = null!;
    public Animator? incentiveAnimator;
    public Animator? avatarAnimator;

    /// <summary>The mascot's model.</summary>
    public SceneObject kyryAvatar = null!;

    /// <summary>The camera object that renders the model to the image's texture.</summary>
    public SceneObject kyryRenderPic = null!;

    /// <summary>Raised on every refresh, with the animator that plays the "ShowIncentive" animation.</summary>
    public static event Action<Animator>? onAvatarLoaded
    {
        add => loaded.Value += value;
        remove => loaded.Value -= value;
    }

    public static KyrraUIAvatar? instance => SceneSingleton<KyrraUIAvatar>.Current;

    /// <summary>
    /// Does nothing without a current mascot or without its avatarAnimator, so callers needn't
    /// check for either.
    /// </summary>
    public static void PlayAnim(CharacterAnimationStates state)
    {
        if (instance?.avatarAnimator is not { } animator)
            return;
        switch (state)
        {
            case CharacterAnimationStates.CHEER:
                animator.Play("Cheer");
                break;
            case CharacterAnimationStates.IDLE:
                animator.Play("Idle");
                break;
            case CharacterAnimationStates.DANCE:
                animator.Play("Dance");
                break;
            // CRY maps to the animation named "Defeat" and, unlike the other cases, also sets a
            // trigger of that name.
            case CharacterAnimationStates.CRY:
                animator.SetTrigger("Defeat");
                animator.Play("Defeat");
                break;
        }
    }

    /// <summary>
    /// The model and its camera are switched together, as the image needs both.
    /// </summary>
    public void SetKyryActive(bool active)
    {
        kyryAvatar.SetActive(active);
        kyryRenderPic.SetActive(active);
    }

    /// <summary>
    /// The data is not read, so a null record reveals the mascot as well.
    /// </summary>
    public override void OnRefresh(User? data)
    {
        loadingOverlay.SetActive(false);
        SetKyryActive(true);
        // Subscribers must cope with repeated calls, since enabling the object is enough to raise
        // this again.
        if (incentiveAnimator != null)
            Guard.Raise(loaded.Value, incentiveAnimator);
        disconnectedOverlay.SetActive(false);
        if (Get<RawImage>() == null)
            EngineLog.Error("could not find raw image");
    }

    /// <summary>Does nothing: the mascot stays as it is.</summary>
    public void OnFailedLogin() { }

    public void TestUpsetState() => PlayLater(CharacterAnimationStates.CRY);

    public void TestCheerState() => PlayLater(CharacterAnimationStates.CHEER);

    public void TestDanceSate() => PlayLater(CharacterAnimationStates.DANCE);

    protected override void OnCreated()
    {
        PlayerAPI.onFailedLogin += OnFailedLogin;
        base.OnCreated();
        SceneSingleton<KyrraUIAvatar>.Current = this;
    }

    protected override void OnStarted()
    {
        RefreshData(true);
        // Called directly so that the mascot appears without waiting for a data callback.
        OnRefresh(UserDataManager.GetCurrentData<User>());
    }

    protected override void OnEnabled() => OnRefresh(UserDataManager.GetCurrentData<User>());

    /// <summary>
    /// Without this, the event on PlayerAPI would keep a reference to the destroyed mascot.
    /// </summary>
    protected override void OnDestroyed() => PlayerAPI.onFailedLogin -= OnFailedLogin;

    /// <summary>
    /// PlayAnim looks up the instance when the delay ends, which need not be this object.
    /// </summary>
    private void PlayLater(CharacterAnimationStates state) => this.After(TestDelay, () => PlayAnim(state));
}
