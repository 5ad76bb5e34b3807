using System.Runtime.CompilerServices;

namespace Vantor.Hero.Saving;

/// <summary>Marks a member of the hero that the save holds, under the member's name unless another is given.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
sealed class SavedAttribute(string? name = null, [CallerLineNumber] int line = 0) : Attribute
{
    public string? Name => name;

    /// <summary>The save lists its members in the order of the source, which reflection alone doesn't promise.</summary>
    public int Line => line;
}
