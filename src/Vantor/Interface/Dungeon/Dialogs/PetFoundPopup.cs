using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;
using Vantor.LevelGenerator;

namespace Vantor.Interface.Dungeon.Dialogs;

/// <summary>The pet in the cage, alive and before the place where it was found.</summary>
public sealed class PetFoundPopup : StoryDialog
{
    /// <summary>In metres. Spread wings and tails want more of the narrow picture than the pet's height does.</summary>
    const float ViewHeight = 2.6f;

    /// <summary>How far they may stand out of the frame to the left and to the right, in canvas units.</summary>
    const float WingRoom = 74, RoomBesideWords = 34;

    readonly Banner _species = new("") { Anchor = Anchor.Bottom, MinWidth = 300, Height = 68, Margin = new(0, 0, 0, -30) };

    public static readonly Template<PetFoundPopup, Backdrop> Template = new("PetFoundPopup", (popup, backdrop) =>
    {
        popup.Furnish(backdrop);
        popup.Window.CentreWords();
        Illustration picture = popup.Window.Illustration;
        picture.Scene = "Illustrations/place_crypt";
        picture.Children.Move(picture.Put(new Halo(Theme.Gold.WithAlpha(0.7f), 460).Pulsing()), 1);
        picture.Children.Add(popup._species);
        picture.Figure.Margin = picture.Figure.Margin with { Left = -WingRoom, Right = -RoomBesideWords };
    });

    public Task OpenAsync(QuestRecord? quest, StoryRecord story, PetController petController, CancellationToken ct)
    {
        if (quest is not null && BackgroundOf(quest) is { } background)
            Window.Illustration.Scene = background;
        Tell(story);
        _species.Text = story.SecondaryBannerText;
        CharacterPortraitRenderer booth = Object.Create(CharacterPortraitRenderer.Template);
        booth.InitialiseWithRawImageTarget(Window.Illustration.Figure, petController.Visual.Info.Name, petController.PortraitConfig);
        booth.FrameHeight(ViewHeight);
        return AskAsync(offersPositive: true, offersNegative: false, ct);
    }

    static string? BackgroundOf(QuestRecord quest) => (string.IsNullOrEmpty(quest.OverrideLocation)
        ? LevelGeneratorTweakable.Instance.GetLocationForTag(quest.GeneratorTag)
        : LevelGeneratorTweakable.Instance.GetLocationForId(quest.OverrideLocation))?.DefaultBackground;
}
