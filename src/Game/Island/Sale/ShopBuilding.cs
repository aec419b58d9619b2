/// <summary>The skin-shop hut, which asks the player in once.</summary>
public sealed class ShopBuilding : Component
{
    private static readonly PerHost<bool> invites = new();

    public static bool isOnboarding
    {
        get => invites.Value;
        set => invites.Value = value;
    }

    public void StartOnBoarding() { } // TODO

    public void EndOnBoarding() { } // TODO
}
