namespace Tessary.Platform.Account;

/// <summary>Who has signed in with a provider. It is no record, whose text form would show the token.</summary>
public class PlayerInfoFromProvider(string? id, string? token)
{
    public string? Id => id;
    public string? Token => token;
}
