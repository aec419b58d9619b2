/*
 * Registers itself as the scene's current instance when created, so that KyrraUITreasureFound can
 * show it after a claim without prizes; its button hides it.
 */
namespace KyrraSDK.UI;

/// <summary>Tells the player that a chest was empty.</summary>
public sealed class KyrraUINoTreasure : BaseUIScreen
{
    public Button gotItButton = null!;

    public static KyrraUINoTreasure? instance => SceneSingleton<KyrraUINoTreasure>.Current;

    public void OnClickGotIt() => Hide(true);

    protected override void OnCreated()
    {
        SceneSingleton<KyrraUINoTreasure>.Current = this;
        gotItButton.Clicked.Add(OnClickGotIt);
        base.OnCreated();
    }
}
