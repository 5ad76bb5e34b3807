namespace Tessary.Platform.Configuration;

/// <summary>The server's answer, whose data is JSON once more.</summary>
sealed record ConfigurationManagerResponse(string? ConfigurationScope, string? Type, string? Data);
