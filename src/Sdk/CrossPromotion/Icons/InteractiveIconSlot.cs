using Driftrow.Engine;
using Driftrow.Engine.Ui;

namespace Norvella.CrossPromo;

/// <summary>One slot of an icon overlay: an element that shows the still picture of an interactive icon and passes taps on to it.</summary>
internal sealed class InteractiveIconSlot : Component, IPointerListener
{
    private const string BackgroundName = "Icon Background";

    public UiElement element = null!;

    private InteractiveIcon? ad;

    /// <summary>Whether the slot was given an icon, even one whose picture turned out to be unreadable.</summary>
    public bool HasAd => ad != null;

    /// <summary>Whether the slot has an icon whose picture is loaded or still loading.</summary>
    public bool IsFilled => Display is { IsEmpty: false };

    public bool IsLoading => Display is { IsEmpty: false, Tex: null };

    private IconDisplay? Display => ad?.iconDisplay;

    /// <summary>Starts to load the icon's picture. Null leaves the slot empty.</summary>
    public void Load(InteractiveIcon? icon)
    {
        ad = icon;
        if (icon == null)
            return;
        icon.Show();
        element.CatchesPointer = true;
    }

    /// <summary>Copies the icon's current picture to the element; an animated icon stands still here.</summary>
    public void ShowPicture()
    {
        var background = element.Find<RawImage>(BackgroundName) ?? element.Put(UiBuilder.Make<RawImage>(BackgroundName)).Filling();
        background.Texture = Display?.Tex;
    }

    public void Unload()
    {
        ad?.Destroy();
        ad = null;
    }

    void IPointerListener.OnPointerClick(PointerEvent pointer)
    {
        if (IsFilled)
            ad?.Click();
    }

    protected override void OnDestroyed() => Unload();
}
