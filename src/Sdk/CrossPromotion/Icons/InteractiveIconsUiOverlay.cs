using System.Collections;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;

namespace Norvella.CrossPromo;

/// <summary>Fills every element of the class "icon" in a layout document with the still picture of an interactive icon.</summary>
public sealed class InteractiveIconsUiOverlay : Component
{
    public const float MmInInch = 25.4f;
    public const string IconClassname = "icon";

    private const string BackgroundName = "Icon Background";

    private static readonly PerHost<InteractiveIconsUiOverlay?> Latest = new();
    private static readonly PerHost<Action?> InitListeners = new();

    /// <summary>Replaced by the number of slots in the document whenever the overlay is enabled.</summary>
    public int iconCount = 4;
    public bool showIconsOnStart;
    public bool overrideIconSizeInLayout;
    public float iconSizeInMm = 15;

    /// <summary>The root of the document; defaults to the element on the same object.</summary>
    public UiElement? iconLayoutDocument;

    private UiElement[] icons = [];
    private IconDisplay?[] displays = [];
    private InteractiveIcon?[]? ads;
    private Routine? preparing;
    private CrossPromoService? service;

    /// <summary>Raised each time an overlay has been enabled.</summary>
    public static event Action? Init
    {
        add => InitListeners.Value += value;
        remove => InitListeners.Value -= value;
    }

    /// <summary>The most recently created overlay.</summary>
    public static InteractiveIconsUiOverlay? Instance => Latest.Value.OrNull();

    /// <summary>The number of slots that hold an icon.</summary>
    public int FilledSlots => displays.Count(static display => display is { IsEmpty: false });

    /// <summary>Whether icons have been requested from the service, even if it returned none.</summary>
    public bool IsPrepared => ads != null;

    public void ShowAll()
    {
        if (ads != null)
            StartRoutine(RevealWhenReady());
        else if (preparing is not { IsDone: false })
            preparing = StartRoutine(PrepareIcons());
    }

    /// <summary>Requests icons for the empty slots. Filled slots keep their icon and report no second impression.</summary>
    public void FillEmptySlots()
    {
        if (ads == null)
            return;
        for (var slot = 0; slot < ads.Length; slot++)
        {
            if (ads[slot] != null)
                continue;
            ads[slot] = service?.GetAd<InteractiveIcon>();
            Load(slot);
        }

        StartRoutine(ShowWhenReady());
    }

    public void HideAll() => SetAllVisible(false);

    public void UnloadAll()
    {
        StopAllRoutines();
        DestroyAds();
        HideAll();
    }

    protected override void OnCreated()
    {
        Latest.Value = this;
        service = CrossPromoService.Current;
    }

    protected override void OnEnabled()
    {
        var document = iconLayoutDocument ??= Get<UiElement>()!;
        icons = [.. document.GetAllInChildren<UiElement>(includeInactive: true).Where(static element => element.HasClass(IconClassname))];
        iconCount = icons.Length;
        Array.Resize(ref displays, iconCount);
        if (overrideIconSizeInLayout)
        {
            var size = (document.Canvas?.ReferenceDpi ?? Canvas.DefaultReferenceDpi) * iconSizeInMm / MmInInch;
            foreach (var icon in icons)
                icon.SetSize(size, size);
        }

        foreach (var area in document.GetAllInChildren<SafeArea>(includeInactive: true))
            area.CatchesPointer = false;
        HideAll();
        InitListeners.Value?.Invoke();
        if (ads != null)
            StartRoutine(ShowWhenReady());
    }

    protected override void OnStarted()
    {
        if (showIconsOnStart && ads == null)
            ShowAll();
    }

    protected override void OnDestroyed() => DestroyAds();

    private static void SetBackground(UiElement slot, Texture? picture) =>
        (slot.Find<RawImage>(BackgroundName) ?? slot.Put(UiBuilder.Make<RawImage>(BackgroundName)).Filling()).Texture = picture;

    private IEnumerator PrepareIcons()
    {
        while ((service = CrossPromoService.Current)?.IsAdAvailable(AdUnit.InteractiveIcon) != true)
            yield return null;
        ads = service.GetAdsInBulk<InteractiveIcon>(iconCount);
        for (var slot = 0; slot < ads.Length; slot++)
            Load(slot);
        yield return ShowWhenReady();
    }

    private void Load(int slot)
    {
        if (ads?[slot] is not { } ad)
            return;
        ad.Show();
        displays[slot] = ad.iconDisplay;
        ListenForTaps(slot);
    }

    private void ListenForTaps(int slot)
    {
        var element = icons[slot].CatchingPointer();
        if (element.Get<PointerEvents>() != null)
            return;
        element
            .Object.Add<PointerEvents>()
            .Clicked.AddPersistent(_ =>
            {
                if (displays[slot] is { IsEmpty: false })
                    ads![slot]!.Click();
            });
    }

    private IEnumerator WaitForDisplays()
    {
        do yield return null;
        while (displays.Any(static display => display is { IsEmpty: false, Tex: null }));
    }

    private IEnumerator ShowWhenReady()
    {
        yield return WaitForDisplays();
        SetAllVisible(CopyPictures());
    }

    private IEnumerator RevealWhenReady()
    {
        yield return WaitForDisplays();
        SetAllVisible(true);
    }

    /// <returns>Whether any slot got a picture.</returns>
    private bool CopyPictures()
    {
        for (var slot = 0; slot < icons.Length; slot++)
            SetBackground(icons[slot], displays[slot]?.Tex);
        return FilledSlots > 0;
    }

    // Uses opacity instead of deactivating the object, because the document may be on the same object as this component.
    private void SetAllVisible(bool isVisible)
    {
        foreach (var element in icons.Append(iconLayoutDocument))
            element?.Alpha = isVisible ? 1 : 0;
    }

    private void DestroyAds()
    {
        foreach (var ad in ads ?? [])
            ad?.Destroy();
        ads = null;
        Array.Clear(displays);
    }
}
