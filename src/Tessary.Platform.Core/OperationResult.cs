namespace Tessary.Platform;

/// <summary>How an operation ended.</summary>
public enum OperationResult : byte { Success, Error }
