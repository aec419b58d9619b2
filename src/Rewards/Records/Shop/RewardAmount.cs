namespace KyrraSDK;

/// <summary>An amount of QRIX that can be won.</summary>
public class RewardAmount
{
    public double reward;
}
