/*
 * Closes KeyValueVO over string or int keys with string, int, float or double values, giving each
 * pairing a named type of its own; the classes add no members.
 */
namespace QTK;

/// <summary>Pairs of plain values, for lists in records.</summary>
public sealed class UserKV_string_string : KeyValueVO<string, string>;
public sealed class UserKV_int_string : KeyValueVO<int, string>;
public sealed class UserKV_string_int : KeyValueVO<string, int>;
public sealed class UserKV_int_int : KeyValueVO<int, int>;
public sealed class UserKV_string_float : KeyValueVO<string, float>;
public sealed class UserKV_int_float : KeyValueVO<int, float>;
public sealed class UserKV_string_double : KeyValueVO<string, double>;
public sealed class UserKV_int_double : KeyValueVO<int, double>;
