/// <summary>Opens the player's wallet on the rewards platform.</summary>
public sealed class NearWalletButton : Component
{
    public void OnClick() { } // TODO

    public void Refresh() { } // TODO

    public void OpenLink() { } // TODO
}
