namespace Driftrow.Content.Interface;

/// <summary>Lets an element of the HUD fade away while a screen is open, and come back.</summary>
internal sealed class HideWhileScreenOpen : Component
{
    private const float FadeTime = 0.15f;

    protected override void OnFrame()
    {
        var element = Get<UiElement>()!;
        var isCovered = Host.Current.Get<OpenScreens>().HideHud;
        element.Interactable = !isCovered;
        var step = Clock.UnscaledDelta / FadeTime;
        element.Alpha = Math.Clamp(element.Alpha + (isCovered ? -step : step), 0, 1);
    }
}
