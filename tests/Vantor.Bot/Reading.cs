using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Kit;

namespace Vantor.Bot;

/// <summary>What a player does with a story, in the town and in a dungeon.</summary>
static class Reading
{
    const int QuotedLetters = 70;

    public static string TitleOf(StoryDialog dialog) => dialog.Parts<StoryWindow>() is [var window] ? window.Banner.Text : "";

    /// <summary>He agrees to whatever he is asked.</summary>
    public static void Read(this Player player, StoryPopup story)
    {
        string words = story.Parts<StoryWindow>()[0].Words.Text.ReplaceLineEndings(" ");
        player.Tell($"{TitleOf(story)}: \"{(words.Length > QuotedLetters ? words[..words.LastIndexOf(' ', QuotedLetters)] + " ..." : words)}\"");
        player.Hands.Press(Key.Enter);
        player.Hands.WaitUntilGone(story);
    }
}
