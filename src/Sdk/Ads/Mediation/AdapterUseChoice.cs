namespace Norvella.Advertisements.AlMax;

/// <summary>Whether builds include the mediation's adapter to an ad network.</summary>
public sealed class AdapterUseChoice
{
    public string adapterName = "";
    public bool use = true;
    public bool isRequired;
    public bool isDefault;
}
