using Tessary.Platform.Wallet.Cache;
using Tessary.Platform.Wallet.Exceptions;

namespace Tessary.Platform.Wallet.Providers;

/// <summary>Turns what the cache throws and what the service reports into a <see cref="WalletError"/>.</summary>
static class WalletChecks
{
    /// <summary>The first refusal among the amounts of a transaction, or null if all pass.</summary>
    /// <param name="action">Such as "adding funds".</param>
    public static WalletError? FirstRefusal(string action, TransactionParams transaction, Func<string, long, WalletError?> check)
    {
        foreach ((string type, long amount) in transaction.Currencies)
        {
            try
            {
                if (check(type, amount) is { } refusal)
                    return refusal;
            }
            catch (NonExistingCurrencyException error)
            {
                return new(WalletErrorType.UnknownCurrencyType, $"failed {action} for currency {type} (unknown currency): {error.Message}");
            }
            catch (ArgumentException error)
            {
                return new(WalletErrorType.InvalidCurrencyAmount, $"failed {action} for currency {type} (invalid currency amount): {error.Message}");
            }
        }
        return null;
    }

    public static WalletError? RefusalToAdd(IWalletCache cache, TransactionParams transaction) =>
        FirstRefusal("adding funds", transaction, (type, amount) =>
        {
            _ = cache.Currency(type);
            return null;
        });

    public static Action<Error> ServiceFailure(string action, Action<WalletError>? onFailure) =>
        error => onFailure?.Invoke(new(WalletErrorType.ServiceError, $"failed {action}: {error.Message}"));
}
