namespace Norvella;

[Obsolete("Use CoreService.")]
public abstract class CoreModule : CoreService;
