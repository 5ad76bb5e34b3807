/*
 * Builds one hidden icon for each gate key, then shows or hides them to match the hero's items
 * whenever Refresh is called.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>The keys that the hero carries, hanging below the backpack.</summary>
public sealed class GateKeysContainer : Row
{
    /// <summary>
    /// Each Id becomes the name of its icon, and Refresh looks the items up by that name, so it
    /// must equal the item's key.
    /// </summary>
    static readonly (string Id, string Icon)[] GateKeys = [("Sun Key", "key_sun"), ("Star Key", "key_star"), ("Moon Key", "key_moon")];

    public GateKeysContainer()
    {
        (Anchor, Margin, Spacing) = (Anchor.Bottom, new(-20, 0, -20, -72), -14);
        foreach ((string id, string icon) in GateKeys)
            Children.Add(new Icon(icon, 46) { Name = id, IsActive = false }.PoppingUp());
    }

    /// <summary>Returns whether a key came or went.</summary>
    public bool Refresh(IReadOnlyDictionary<string, int> collectedItems)
    {
        bool hasChanged = false;
        foreach (SceneObject key in Children)
        {
            // A key missing from the items counts as 0, so its icon is hidden.
            bool isCarried = collectedItems.GetValueOrDefault(key.Name) > 0;
            hasChanged |= isCarried != key.IsActive;
            key.IsActive = isCarried;
        }
        return hasChanged;
    }
}
