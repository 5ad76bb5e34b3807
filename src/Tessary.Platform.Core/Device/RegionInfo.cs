namespace Tessary.Platform.Device;

/// <summary>The country, language and time zone that the computer is set to.</summary>
public readonly record struct RegionInfo(string CountryCode, string LanguageCode, string TimeZoneOffset)
{
    public override string ToString() => $"RegionInfo: CountryCode={CountryCode}, LanguageCode={LanguageCode}, TimeZoneOffset={TimeZoneOffset}";
}
