namespace Vantor.Model;

/// <summary>What each affix is worth on an item of the older model: the same numbers as in the present one.</summary>
public sealed class AffixesSpec : Combat.AffixesSpec;
