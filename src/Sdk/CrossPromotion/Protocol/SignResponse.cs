/*
 * Holds a store-attribution signature and exposes it as IAdSignature, each property forwarding to
 * a field. No property covers adNetworkSourceIdentifier, so it is read from its field.
 */
using Norvella.Serialization.Json;

namespace Norvella.CrossPromo.WaterfallSource;

public sealed class SignResponse : IAdSignature
{
    public string? promotedAppId;
    public string? sourceAppId;
    public string? nonce;
    public string? signature;
    public ushort campaignId;
    public long timestamp;
    public string? adNetworkSourceIdentifier;

    public string? Signature => signature;

    public string? Nonce => nonce;

    public long Timestamp => timestamp;

    public ushort CampaignId => campaignId;

    public string? PromotedAppId => promotedAppId;

    /// <summary>
    /// The advertising app, which the field calls the source.
    /// </summary>
    public string? PromotingAppId => sourceAppId;

    public override string ToString() => Json.SerializeToString(this);
}
