using Tessary.Platform.Shared.Economy;

namespace Tessary.Platform.Store.Entities;

/// <summary>Asks the player whether currencies may be converted for a purchase. The first answer counts.</summary>
public interface IConversionConfirmationHook
{
    void ConversionConfirmationHook(ConversionPair[] currenciesToBeConverted, Action accept, Action reject);
}
