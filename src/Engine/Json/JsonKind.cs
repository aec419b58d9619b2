/*
 * Names the kinds of JSON value; JSON null is a null reference instead.
 */
namespace Driftrow.Engine.Json;

public enum JsonKind
{
    Object,
    Array,
    Text,
    Number,
    Bool,
}
