namespace Vantor.GameData;

/// <summary>One loader of content, under the name of its type and its own.</summary>
public sealed record LoadStep(string Name, Func<object> Load, string Loader = "FromCSV");
