using Vantor.Gameplay.Models;
using Vantor.Hero;

namespace Vantor.Gameplay.Encounters;

/// <summary>A stall that opens its screen when the hero steps up to it.</summary>
public abstract class ShopCounter : Component, IEncounter
{
    /// <summary>In metres.</summary>
    const float TopOfSign = 3.2f;

    public string? MapIcon { get; set; }

    /// <summary>The whole stall with its sign: a click anywhere on it is meant for the counter.</summary>
    public Body Shape { get; private set; } = null!;

    /// <summary>Ends when the player closes the shop.</summary>
    public abstract Task ResolveAsync(CharacterData hero, CancellationToken token);

    private protected static Template<T> Stall<T>(string model, string mapIcon) where T : ShopCounter, new() => new(model, counter =>
    {
        counter.MapIcon = mapIcon;
        ModelInfo stall = counter.Object.AddProp(model).Info;
        Vector3 size = stall.Max - stall.Min;
        counter.Shape = counter.Object.Add<Body>(shape =>
            (shape.Size, shape.Offset) = (size with { Y = TopOfSign }, (stall.Min + (size / 2)) with { Y = 0 }));
    });
}
