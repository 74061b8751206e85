using System.Reflection;

/// <summary>Marks a static method that gives the data with which a view is shown alone. The player's models are ready when it is called.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class ViewSampleAttribute(string view) : Attribute
{
    public string View => view;

    /// <summary>Null when the view has none.</summary>
    public static MethodInfo Of(string view) => typeof(ViewSampleAttribute).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .FirstOrDefault(method => method.GetCustomAttributes<ViewSampleAttribute>().Any(mark => mark.View.Equals(view, StringComparison.OrdinalIgnoreCase)));
}
