/// <summary>Coins that fall to the player.</summary>
internal static class LootEffect
{
    private const float Height = 3;
    private const float Arc = 2;

    public static void Show(float amount)
    {
        if (Player.instance?.Transform is not { } player)
            return;
        FXManager.MakeAmountCoin(amount, player.Position + new Vector3(0, Height, 0), player, Arc, withExplosion: true);
    }
}
