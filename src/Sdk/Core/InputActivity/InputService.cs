using Driftrow.Engine;
using Driftrow.Engine.Ui;
using Norvella.Logging;

namespace Norvella.Input;

[RequiredServices]
[InitializeAfterServices(typeof(ILoggerConfiguratorService))]
public sealed class InputService : CoreService, IInputService
{
    public EventSystem? UIEventDispatcher { get; private set; }

    protected override void Initialize()
    {
        if (!Core.Config.GetConfigNode<InputConfig>(InputConfig.ConfigKey).createEventSystem)
            return;
        UIEventDispatcher = new SceneObject("Event System").Add<EventSystem>();
        Scenes.KeepAcrossScenes(UIEventDispatcher.Object);
    }

    protected override void Deinitialize()
    {
        if (UIEventDispatcher.IsAlive())
            Scenes.Destroy(UIEventDispatcher.Object);
        UIEventDispatcher = null;
    }
}
