using System.Collections;
using Driftrow.Engine;
using Driftrow.Engine.Ui;

namespace Norvella.CrossPromo;

/// <summary>Shows one animated interactive icon, and loads the next one after each tap.</summary>
public sealed class InteractiveIconsUiSingleDisplay : Component, IPointerListener
{
    /// <summary>The displays that wait for their first icon. One of them loads the icons of all.</summary>
    private static readonly PerHost<StablePriorityQueue<InteractiveIconsUiSingleDisplay>> InitQueue = new(static () => new());

    /// <summary>Whether a display has begun to load the queue. Each new display clears this, or those of a later screen would stay empty.</summary>
    private static readonly PerHost<bool> alreadyStartedInit = new();

    public bool loadAdAtStart = true;

    /// <summary>Lower values load first.</summary>
    public int priority = 1;
    public RawImage image = null!;

    /// <summary>The element whose opacity and interactability follow the icon.</summary>
    public UiElement canvasGroup = null!;

    private InteractiveIcon? ad;
    private CrossPromoService? service;
    private bool forceHide;

    public event Action<InteractiveIconsUiSingleDisplay>? Shown;

    public event Action<InteractiveIconsUiSingleDisplay>? Hidden;

    public bool IsVisible { get; private set; }

    private CrossPromoService? Service => service ??= CrossPromoService.Current;

    public void Show()
    {
        forceHide = false;
        if (ad is { IsVisible: true })
            Present(ad);
        else
            NextAd();
    }

    public void Hide()
    {
        forceHide = true;
        ChangeVisibility(false);
    }

    public void NextAd()
    {
        // Request the next icon before destroying the current one, so that the same game is not returned again.
        var next = Service?.GetAd<InteractiveIcon>();
        ad?.Destroy();
        ad = next;
        ChangeVisibility(false);
        if (next != null)
            StartRoutine(Load(next));
    }

    public void Unload()
    {
        StopAllRoutines();
        ad?.Destroy();
        ad = null;
    }

    void IPointerListener.OnPointerClick(PointerEvent pointer)
    {
        ad?.Click();
        NextAd();
    }

    protected override void OnCreated() => alreadyStartedInit.Value = false;

    protected override void OnStarted()
    {
        ChangeVisibility(false);
        if (!loadAdAtStart)
            return;
        InitQueue.Value.Enqueue(this, priority);
        if (!alreadyStartedInit.Value)
            StartRoutine(LoadQueuedDisplays());
    }

    protected override void OnFrame()
    {
        if (ad?.Tex is { } picture && image.Texture != picture)
            image.Texture = picture;
    }

    protected override void OnDestroyed() => Unload();

    private IEnumerator LoadQueuedDisplays()
    {
        alreadyStartedInit.Value = true;
        // The first wait lets the other displays of this frame join the queue.
        do yield return null;
        while (Service?.IsAdAvailable(AdUnit.InteractiveIcon) != true);
        while (InitQueue.Value.Count > 0)
        {
            var display = InitQueue.Value.Dequeue();
            if (display.IsAlive() && display.IsActiveAndEnabled)
                display.LoadFirstAd();
        }
    }

    private void LoadFirstAd()
    {
        if (ad == null && (ad = Service?.GetAd<InteractiveIcon>()) != null)
            StartRoutine(Load(ad));
    }

    private IEnumerator Load(InteractiveIcon icon)
    {
        icon.Show();
        while (icon.iconDisplay is { IsEmpty: false, Tex: null })
            yield return null;
        if (icon.IsReady)
            Present(icon);
    }

    private void Present(InteractiveIcon icon)
    {
        image.Texture = icon.Tex;
        ChangeVisibility(true);
    }

    private void ChangeVisibility(bool visible)
    {
        IsVisible = visible && !forceHide;
        canvasGroup.Alpha = IsVisible ? 1 : 0;
        canvasGroup.Interactable = IsVisible;
        (IsVisible ? Shown : Hidden)?.Invoke(this);
    }
}
