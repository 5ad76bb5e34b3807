using Tessary.Platform.Shared.Economy;
using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Adapters;

/// <summary>Stands in where the game can't ask the player: it says no.</summary>
sealed class NullConversionConfirmationHook : IConversionConfirmationHook
{
    public void ConversionConfirmationHook(ConversionPair[] currenciesToBeConverted, Action accept, Action reject) => reject();
}
