/*
 * Fills one mission row from an EventData and forwards clicks on its claim button to the callback
 * in onClickClaim. Refresh may be called again to show another mission in the same row.
 */
namespace KyrraSDK;

/// <summary>One row in a list of Discord missions.</summary>
public sealed class UIDiscordTaskItem : Component
{
    public Label description = null!;
    public List<Label> flameReward = [];
    public Button claimButton = null!;
    public SceneObject canClaimSetup = null!;
    public SceneObject cannotClaimSetup = null!;
    public EventData? localEventData;
    public Action? onClickClaim;

    public void Refresh(EventData mission)
    {
        localEventData = mission;
        description.Text = mission.description;
        flameReward.ForEach(label => label.Text = $"{mission.categoryParameters.flames}");
        canClaimSetup.SetActive(mission.canClaim);
        cannotClaimSetup.SetActive(!mission.canClaim);
        // Removed before it is added, so that refreshing a row twice does not make one click
        // invoke the callback twice.
        claimButton.Clicked.Remove(OnClickClaim);
        claimButton.Clicked.Add(OnClickClaim);
    }

    public void OnClickClaim() => onClickClaim?.Invoke();
}
