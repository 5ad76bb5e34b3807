namespace Tessary.Platform.Wallet;

/// <summary>Why an operation of the wallet failed.</summary>
public sealed record WalletError(WalletErrorType Error, string? Reason)
{
    /// <param name="error">The name of a <see cref="WalletErrorType"/>, in any letter case.</param>
    public WalletError(string error, string? reason) : this(TypeNamed(error), reason) { }

    public override string ToString() => $"{Error}: {Reason}";

    static WalletErrorType TypeNamed(string name) => Enum.GetNames<WalletErrorType>().Contains(name, StringComparer.OrdinalIgnoreCase)
        ? Enum.Parse<WalletErrorType>(name, ignoreCase: true)
        : throw new ArgumentException($"'{name}' is no type of wallet error.", nameof(name));
}
