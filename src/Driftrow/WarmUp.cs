using System.Reflection;
using System.Runtime.CompilerServices;
using System.Threading;
using Driftrow.Engine;
using Driftrow.Engine.Desktop;
using Driftrow.StandIns;
using Norvella;

namespace Driftrow;

/// <summary>
/// Has the program's code compiled on idle processor cores, in the order of its use, so that the first seconds don't have
/// to wait for each method when they meet it.
/// </summary>
internal static class WarmUp
{
    private const BindingFlags All =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    public static void Begin()
    {
        Start(typeof(Host), typeof(DesktopGraphicsDevice));
        Start(typeof(Core), typeof(Phone), typeof(Player));
    }

    private static void Start(params Type[] assemblies) => new Thread(() => Array.ForEach(assemblies, static type => Compile(type.Assembly)))
    {
        IsBackground = true,
        Priority = ThreadPriority.BelowNormal,
        Name = "Warm Up",
    }.Start();

    private static void Compile(Assembly assembly)
    {
        var methods =
            from type in assembly.GetTypes()
            where !type.ContainsGenericParameters
            from method in type.GetMethods(All).Cast<MethodBase>().Concat(type.GetConstructors(All))
            where method.GetMethodBody() != null && !method.ContainsGenericParameters
            select method;
        foreach (var method in methods) RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }
}
