using Driftrow.Engine.Native;

namespace Norvella.Advertisements.AlMax;

public sealed record AlMaxErrorInfo(
    int Code,
    string? Message,
    string? AdLoadFailureInfo,
    string? MediatedNetworkErrorMessage,
    string? Description
)
{
    public override string ToString() =>
        $"Code={Code} Message={Message} AdLoadFailureInfo={AdLoadFailureInfo} "
        + $"MediatedNetworkErrorMessage= {MediatedNetworkErrorMessage} errorInfo.ToString(){Description}";

    internal static AlMaxErrorInfo? Read(NativeObject? error) =>
        error == null
            ? null
            : new AlMaxErrorInfo(
                error.Get<int>("code"),
                error.Get<string>("message"),
                error.Get<string>("adLoadFailureInfo"),
                error.Get<string>("mediatedNetworkErrorMessage"),
                error.Target.ToString()
            );
}
