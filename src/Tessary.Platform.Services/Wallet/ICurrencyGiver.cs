using Tessary.Platform.Wallet.Entities;

namespace Tessary.Platform.Wallet;

/// <summary>Grants currencies without asking the service.</summary>
public interface ICurrencyGiver
{
    void Give(params IReadOnlyCurrency[] currencies);

    void Give(string? reason, params IReadOnlyCurrency[] currencies);
}
