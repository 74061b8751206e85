using System.Globalization;
using System.Reflection;

public static class ReflectUtil
{
    /// <summary>Fills a property from a cell of a table. An empty cell is 0 for a whole number; a yes-or-no is written as a number.</summary>
    /// <exception cref="FormatException">The cell does not fit the property.</exception>
    public static void PiSetValue<T>(string value, PropertyInfo pi, T obj)
    {
        var type = Nullable.GetUnderlyingType(pi.PropertyType) ?? pi.PropertyType;
        if (value == "" && pi.PropertyType == typeof(int))
            value = "0";
        object cell = type == typeof(bool) ? Convert.ToInt16(value, CultureInfo.InvariantCulture) : value;
        pi.SetValue(obj, Convert.ChangeType(cell, type, CultureInfo.InvariantCulture));
    }
}
