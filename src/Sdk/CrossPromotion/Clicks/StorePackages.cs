namespace Norvella.CrossPromo;

/// <summary>The package names of the store apps.</summary>
public static class StorePackages
{
    public const string GooglePlay = "com.android.vending";
    public const string Amazon = "com.amazon.venezia";
    public const string Samsung = "com.sec.android.app.samsungapps";
}
