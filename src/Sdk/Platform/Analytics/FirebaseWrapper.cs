using Driftrow.Engine;
using Norvella.Utility;

namespace Norvella.Firebase;

/// <summary>Holds the shared analytics implementation, which is usable before the services start and after they stop.</summary>
public static class FirebaseWrapper
{
    private static readonly PerHost<IFirebase> current = new(Create);

    public static IFirebase Firebase => current.Value;

    private static IFirebase Create()
    {
        var type =
            ReflectionUtility.GetInheritingTypes(typeof(IFirebase)).FirstOrDefault()
            ?? throw new InvalidOperationException("No Firebase implementation found.");
        var created = (IFirebase)ReflectionUtility.CreateInstance(type)!;
        Log.InfoFormat("Created: {0}", type);
        return created;
    }
}
