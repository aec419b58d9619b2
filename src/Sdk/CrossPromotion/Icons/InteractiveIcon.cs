namespace Norvella.CrossPromo;

public interface InteractiveIcon : IAd;
