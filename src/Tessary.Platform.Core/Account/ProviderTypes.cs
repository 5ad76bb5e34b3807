using System.Globalization;

namespace Tessary.Platform.Account;

/// <summary>The providers as the authentication service spells them.</summary>
public static class ProviderTypes
{
    public static IReadOnlyList<ProviderType> All() => Enum.GetValues<ProviderType>();

    public static string ToCanonicalString(this ProviderType providerType) => providerType switch
    {
        ProviderType.GooglePlayGames => "googleplay",
        ProviderType.SignInWithApple => "appleid",
        _ => providerType.ToString().ToLowerInvariant(),
    };

    /// <summary>Takes the service's name or the member's, in any letter case, or a number.</summary>
    public static ProviderType? From(string? text)
    {
        foreach (ProviderType type in All())
        {
            if (IsWritten(type.ToCanonicalString()) || IsWritten(type.ToString()))
                return type;
        }
        return int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? (ProviderType)number : null;

        bool IsWritten(string name) => name.Equals(text, StringComparison.OrdinalIgnoreCase);
    }
}
