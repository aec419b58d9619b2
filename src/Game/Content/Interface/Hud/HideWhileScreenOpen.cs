namespace Driftrow.Content.Interface;

/// <summary>Fades a HUD element out while a screen is open, and back in afterwards.</summary>
internal sealed class HideWhileScreenOpen : Component
{
    private const float FadeTime = 0.15f;

    protected override void OnFrame()
    {
        var element = Get<UiElement>()!;
        var isCovered = Host.Current.Get<OpenScreens>().AnyHidesHud;
        element.Interactable = !isCovered;
        var step = Clock.UnscaledDelta / FadeTime;
        element.Alpha = Math.Clamp(element.Alpha + (isCovered ? -step : step), 0, 1);
    }
}
