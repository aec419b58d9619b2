/*
 * Converts arguments and results between plain values, NativeObject handles and a requested type.
 * NativeMember uses TryConvert to test overloads, while As turns a failed conversion of a result
 * into an exception.
 */
using System.Globalization;

namespace Driftrow.Engine.Native;

/// <summary>Converts values to the types that the other side of the bridge expects.</summary>
internal static class NativeValue
{
    public static T? As<T>(object? value) =>
        TryConvert(value, typeof(T), out var converted)
            ? (T?)converted
            : throw new NativeException($"The native answer is {value?.GetType().Name ?? "null"}, not {typeof(T).Name}.");

    public static bool TryConvert(object? value, Type type, out object? converted)
    {
        // A handle is unwrapped unless a handle is asked for, so methods receive the object behind
        // it.
        if (value is NativeObject handle && type != typeof(NativeObject))
            value = handle.Target;
        converted = value;
        if (value == null)
            return !type.IsPrimitive;
        if (type.IsInstanceOfType(value))
            return true;
        if (type == typeof(NativeObject))
        {
            converted = new NativeObject(value.GetType().Name, value);
            return !value.GetType().IsPrimitive;
        }

        if (!type.IsPrimitive || !value.GetType().IsPrimitive || value is bool || type == typeof(bool))
            return false;
        // Fractions round to the nearest integer and halves to the even one: 2.5 becomes 2 and 3.5
        // becomes 4.
        converted = Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
        return true;
    }
}
