using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>Plain values from their written form, the same in every country.</summary>
public static class Values
{
    public static bool CanRead(Type type)
        => type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(object) || type == typeof(Vector2) || type == typeof(Vector3)
            || type == typeof(Color);

    /// <summary>"true", "1.5", "10,20", "#FF8800", "Linear". A text that does not fit is a <see cref="FormatException"/>.</summary>
    public static object Read(string text, Type type)
    {
        if (type == typeof(string) || type == typeof(object))
            return text;
        if (type == typeof(Color))
            return Color.Parse(text);
        if (type == typeof(Vector2))
            return Numbers(text, 2) is var v ? new Vector2(v[0], v[1]) : default;
        if (type == typeof(Vector3))
            return Numbers(text, 3) is var w ? new Vector3(w[0], w[1], w[2]) : default;
        if (type.IsEnum)
            return Enum.TryParse(type, text, true, out var named) ? named : throw new FormatException($"{type.Name} has no '{text}'");
        return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
    }

    /// <summary>What a list or array holds; null for other types.</summary>
    internal static Type ItemOf(Type type)
        => type.IsSZArray ? type.GetElementType()
            : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
            : null;

    /// <summary>Numbers parted by spaces or commas. A single one stands for all.</summary>
    public static float[] Numbers(string text, int count)
    {
        var parts = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length == 1)
            parts = [.. Enumerable.Repeat(parts[0], count)];
        if (parts.Length != count)
            throw new FormatException($"'{text}' should be {count} numbers");
        var numbers = new float[count];
        for (int i = 0; i < count; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                throw new FormatException($"'{parts[i]}' is no number");
        return numbers;
    }
}
