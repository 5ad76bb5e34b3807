namespace Tessary.Platform.Metagame;

/// <summary>A document that the server keeps up to date.</summary>
public interface IConfigInfo
{
    /// <summary>Also that of its file.</summary>
    string Name { get; set; }

    /// <summary>What its JSON text is read as.</summary>
    Type Type { get; set; }
}
