namespace Vantor.GameData;

/// <summary>Looks up the words of a piece of <see cref="Prose"/>.</summary>
public static class ProseExtensions
{
    extension(Prose prose)
    {
        public string Text => TextEntryRecord.GetTextForId($"{prose}");
    }
}
