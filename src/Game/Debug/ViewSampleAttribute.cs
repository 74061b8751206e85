using System.Reflection;

/// <summary>Marks a static method that gives the data with which a view is shown alone. The player's models are ready when it is called.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class ViewSampleAttribute(string view) : Attribute
{
    const double UsualSeconds = 1.5;

    public string View => view;

    /// <summary>When the view is at its best for a picture.</summary>
    public double Seconds { get; set; } = UsualSeconds;

    public static double SecondsOf(string view) => Of(view)?.GetCustomAttributes<ViewSampleAttribute>().First(mark => mark.IsFor(view)).Seconds ?? UsualSeconds;

    /// <summary>Null when the view has none.</summary>
    public static MethodInfo Of(string view) => typeof(ViewSampleAttribute).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .FirstOrDefault(method => method.GetCustomAttributes<ViewSampleAttribute>().Any(mark => mark.IsFor(view)));

    bool IsFor(string name) => View.Equals(name, StringComparison.OrdinalIgnoreCase);
}
