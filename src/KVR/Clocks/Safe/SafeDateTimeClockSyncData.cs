namespace Tessary.Services.DateTime.Clock;

/// <summary>How a query for the time has ended.</summary>
public readonly record struct SafeDateTimeClockSyncData(bool Success, string? Message = null, Exception? ExceptionData = null)
{
    public override string ToString() => $"SyncData: success = {Success}, message = {Message}, exception:\n{ExceptionData}";
}
