using KVR.Clocks;

namespace KVR;

/// <summary>The boot time as <see cref="AppDateTime"/> last trusted it.</summary>
public sealed class DateChangedDetector() : BootWatch("AppDateTimeBoot");
