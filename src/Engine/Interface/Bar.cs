namespace Engine;

/// <summary>Fills a share of its size: health, progress, the time until a spell is back.</summary>
public sealed class Bar : Element
{
    /// <summary>From 0 to 1.</summary>
    public float Value { get; set => field = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1); } = 1;

    public BarShape Shape { get; set; }

    /// <summary>A straight bar stretches it over the filled part, a round one shows a sector of it. Null is plain colour.</summary>
    public string? Image { get; set; }

    /// <summary>Makes a plain round bar a ring of this width.</summary>
    public float? Thickness { get; set; }

    public Colour Colour { get; set; } = Colour.White;

    /// <summary>Lies behind the whole bar, in its shape.</summary>
    public Colour Background { get; set; }
}
