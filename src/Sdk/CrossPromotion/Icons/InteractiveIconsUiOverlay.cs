using System.Collections;
using Driftrow.Engine;
using Driftrow.Engine.Ui;

namespace Norvella.CrossPromo;

/// <summary>Fills every element of the class "icon" in a layout document with the still picture of an interactive icon.</summary>
public sealed class InteractiveIconsUiOverlay : Component
{
    public const float MmInInch = 25.4f;
    public const string IconClassname = "icon";

    private static readonly PerHost<InteractiveIconsUiOverlay?> latest = new();
    private static readonly PerHost<Action?> initListeners = new();

    /// <summary>Replaced by the number of slots in the document whenever the overlay is enabled.</summary>
    public int iconCount = 4;
    public bool showIconsOnStart;
    public bool overrideIconSizeInLayout;
    public float iconSizeInMm = 15;

    /// <summary>The root of the document; defaults to the element on the same object.</summary>
    public UiElement? iconLayoutDocument;

    private InteractiveIconSlot[] slots = [];
    private Routine? preparing;

    /// <summary>Raised each time an overlay has been enabled.</summary>
    public static event Action? Init
    {
        add => initListeners.Value += value;
        remove => initListeners.Value -= value;
    }

    /// <summary>The most recently created overlay.</summary>
    public static InteractiveIconsUiOverlay? Instance => latest.Value.OrNull();

    /// <summary>The number of slots that hold an icon.</summary>
    public int FilledSlots => slots.Count(static slot => slot.IsFilled);

    /// <summary>Whether icons have been requested from the service, even if it returned none.</summary>
    public bool IsPrepared { get; private set; }

    public void ShowAll()
    {
        if (IsPrepared)
            StartRoutine(WhenLoaded(() => SetAllVisible(true)));
        else if (preparing is not { IsDone: false })
            preparing = StartRoutine(PrepareIcons());
    }

    /// <summary>Requests icons for the empty slots. Filled slots keep their icon and report no second impression.</summary>
    public void FillEmptySlots()
    {
        if (!IsPrepared)
            return;
        foreach (var slot in slots.Where(static slot => !slot.HasAd))
            slot.Load(CrossPromoService.Current?.GetAd<InteractiveIcon>());
        StartRoutine(WhenLoaded(ShowPictures));
    }

    public void HideAll() => SetAllVisible(false);

    public void UnloadAll()
    {
        StopAllRoutines();
        UnloadSlots();
        HideAll();
    }

    protected override void OnCreated() => latest.Value = this;

    protected override void OnEnabled()
    {
        var document = iconLayoutDocument ??= Get<UiElement>()!;
        var icons = document.GetAllInChildren<UiElement>(includeInactive: true).Where(static element => element.HasClass(IconClassname));
        slots = [.. icons.Select(SlotOn)];
        iconCount = slots.Length;
        if (overrideIconSizeInLayout)
        {
            var size = (document.Canvas?.ReferenceDpi ?? Canvas.DefaultReferenceDpi) * iconSizeInMm / MmInInch;
            foreach (var slot in slots)
                slot.element.SetSize(size, size);
        }

        foreach (var area in document.GetAllInChildren<SafeArea>(includeInactive: true))
            area.CatchesPointer = false;
        HideAll();
        initListeners.Value?.Invoke();
        if (IsPrepared)
            StartRoutine(WhenLoaded(ShowPictures));
    }

    protected override void OnStarted()
    {
        if (showIconsOnStart && !IsPrepared)
            ShowAll();
    }

    protected override void OnDestroyed() => UnloadSlots();

    private static InteractiveIconSlot SlotOn(UiElement icon) =>
        icon.Get<InteractiveIconSlot>() ?? icon.Object.Add<InteractiveIconSlot>(slot => slot.element = icon);

    private IEnumerator PrepareIcons()
    {
        while (CrossPromoService.Current?.IsAdAvailable(AdUnit.InteractiveIcon) != true)
            yield return null;
        var ads = CrossPromoService.Current.GetAdsInBulk<InteractiveIcon>(iconCount);
        IsPrepared = true;
        foreach (var (slot, ad) in slots.Zip(ads))
            slot.Load(ad);
        yield return WhenLoaded(ShowPictures);
    }

    private IEnumerator WhenLoaded(Action action)
    {
        do yield return null;
        while (slots.Any(static slot => slot.IsLoading));
        action();
    }

    private void ShowPictures()
    {
        foreach (var slot in slots)
            slot.ShowPicture();
        SetAllVisible(FilledSlots > 0);
    }

    // Uses opacity instead of deactivating the object, because the document may be on the same object as this component.
    private void SetAllVisible(bool isVisible)
    {
        foreach (var element in slots.Select(static slot => slot.element).Append(iconLayoutDocument))
            element?.Alpha = isVisible ? 1 : 0;
    }

    private void UnloadSlots()
    {
        foreach (var slot in slots)
            slot.Unload();
        IsPrepared = false;
    }
}
