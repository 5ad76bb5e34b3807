using KVR.Clocks;

namespace Tessary.Services.DateTime;

/// <summary>The boot time as <see cref="SafeDateTime"/> last trusted it.</summary>
public sealed class DateChangedDetector() : BootWatch("SafeDateTimeBoot");
