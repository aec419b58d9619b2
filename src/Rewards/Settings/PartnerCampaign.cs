namespace KyrraSDK.Settings;

/// <summary>The campaign name that is sent with the request for offers.</summary>
public enum PartnerCampaign
{
    General = 0,
    Idle = 1,
    Builder = 2,
    Casual = 3,
    Puzzle = 4,
    Arcade = 5,
    Adventure = 6,
    Seasonal = 7,
}
