namespace Numbers;

/// <summary>The cells of one line by the names of their columns.</summary>
sealed class Row : Dictionary<string, object?>;
