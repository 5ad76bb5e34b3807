using System.Reflection;
using Tessary.Platform.Shared;

namespace Tessary.Platform.Metagame.Abstractions.Content;

/// <summary>An item whose custom fields can be read as an object of the game's.</summary>
public class Item : IReadOnlyItem
{
    public string? ItemInfoId { get; set; }
    public IDictionary<string, object?>? CustomFields { get; set; }

    /// <summary>A new object with each property set that a field names, in any letter case. A value that doesn't fit throws.</summary>
    public T GetItemAs<T>()
    {
        ExtractCustomFields(out T instance);
        return instance;
    }

    public void ExtractCustomFields<T>(out T instance)
    {
        if (CustomFields is null)
            throw new InvalidOperationException($"The item '{ItemInfoId}' has no custom fields.");
        object boxed = Activator.CreateInstance<T>()!;
        foreach ((string name, object? value) in CustomFields)
        {
            if (typeof(T).GetProperty(name, BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase) is { } property)
                property.SetValue(boxed, AnyJson.To(property.PropertyType, value));
        }
        instance = (T)boxed;
    }
}
