/*
 * Adds the bundle and its events to AssetRequest: a change of Progress raises ProgressUpdated, and
 * any ending, including a cancel, raises Finished.
 */
using Driftrow.Engine;
using Driftrow.Engine.Resources;

namespace Norvella.Assets;

public sealed class BundleRequest : AssetRequest, IBundleRequest
{
    public event Action<IBundleRequest>? ProgressUpdated;

    public event Action<IBundleRequest>? Finished;

    public AssetBundle? Bundle { get; set; }

    public override float Progress
    {
        set
        {
            // An unchanged value raises nothing, so a request already at 1 sends no extra update
            // when it ends.
            if (value == base.Progress)
                return;
            base.Progress = value;
            Guard.Raise(ProgressUpdated, this);
        }
    }

    protected override void OnFinished() => Guard.Raise(Finished, this);
}
