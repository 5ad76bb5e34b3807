namespace Tessary.Platform.Identity;

/// <summary>What identification remembers from one session to the next.</summary>
readonly record struct InstallHistory(InstallInfo CurrentInstall, InstallInfo FirstInstall, long SessionCount, long LastSessionStartTimestamp);
