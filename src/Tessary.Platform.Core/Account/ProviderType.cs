namespace Tessary.Platform.Account;

/// <summary>The outside identities that an account can be linked to.</summary>
public enum ProviderType { GameCenter, GooglePlayGames, Facebook, SignInWithApple, DeviceId, Dummy = 99, Test = 100 }
