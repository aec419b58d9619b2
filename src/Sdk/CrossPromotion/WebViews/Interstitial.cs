namespace Norvella.CrossPromo;

public interface Interstitial : IAd;
