namespace KyrraSDK;

/// <summary>Helpers for lists of <see cref="RewardAmount"/>.</summary>
public static class RewardAmountExtensionMethods
{
    public static float[] ToFloatArray(this List<RewardAmount> amounts) => [.. amounts.Select(static amount => (float)amount.reward)];
}
