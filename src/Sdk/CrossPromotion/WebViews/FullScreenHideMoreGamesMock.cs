using Driftrow.Engine;
using Driftrow.Engine.Ui;

namespace Norvella.CrossPromo;

/// <summary>A placeholder for the More Games page: the first button of its document removes it.</summary>
public sealed class FullScreenHideMoreGamesMock : Component
{
    public event Action? Clicked;

    protected override void OnCreated()
    {
        Scenes.KeepAcrossScenes(Object);
        GetInChildren<Button>(includeInactive: true)
            ?.Clicked.AddPersistent(() =>
            {
                Clicked?.Invoke();
                Scenes.Destroy(Object);
            });
    }
}
