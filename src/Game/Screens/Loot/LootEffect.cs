/// <summary>The effect of a coin falling onto the player when loot is paid.</summary>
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
