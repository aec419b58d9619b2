namespace Norvella.CrossPromo;

public interface Rewarded : IAd
{
    bool GrantReward { get; }
}
