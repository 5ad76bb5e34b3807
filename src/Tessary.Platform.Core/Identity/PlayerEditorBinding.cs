namespace Tessary.Platform.Identity;

/// <summary>The name for runs on no device at all.</summary>
public sealed class PlayerEditorBinding : IPlayerNativeBinding
{
    public string PlayerName => "player-editor";
}
