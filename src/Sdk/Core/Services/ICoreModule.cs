namespace Norvella;

[Obsolete("Use ICoreService.")]
public interface ICoreModule : ICoreService;
