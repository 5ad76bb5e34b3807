using Vantor.Gameplay.Models;
using Vantor.Hero;

namespace Vantor.Gameplay.Encounters;

/// <summary>A stall that opens its screen when the hero steps up to it.</summary>
public abstract class ShopCounter : Component, IEncounter
{
    public string? MapIcon { get; set; }

    /// <summary>Ends when the player closes the shop.</summary>
    public abstract Task ResolveAsync(CharacterData hero, CancellationToken token);

    private protected static Template<T> Stall<T>(string model, string mapIcon) where T : ShopCounter, new() => new(model, counter =>
    {
        counter.MapIcon = mapIcon;
        counter.Object.AddProp(model);
    });
}
