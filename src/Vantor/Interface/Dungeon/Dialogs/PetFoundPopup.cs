using Vantor.GameData;
using Vantor.Gameplay;
using Vantor.Gameplay.Avatars;
using Vantor.Interface.Kit;
using Vantor.LevelGenerator;

namespace Vantor.Interface.Dungeon.Dialogs;

/// <summary>The pet in the cage, alive and before the place where it was found.</summary>
public sealed class PetFoundPopup : StoryDialog
{
    readonly Banner _species = new("") { Anchor = Anchor.Bottom, MinWidth = 300, Height = 68, Margin = new(0, 0, 0, -30) };

    public static readonly Template<PetFoundPopup, Backdrop> Template = new("PetFoundPopup", (popup, backdrop) =>
    {
        popup.Furnish(backdrop);
        popup.Window.CentreWords();
        Illustration picture = popup.Window.Illustration;
        picture.Scene = "Illustrations/place_crypt";
        picture.Children.Move(picture.Put(new Halo(Theme.Gold.WithAlpha(0.7f), 460).Pulsing()), 1);
        picture.Children.Add(popup._species);
    });

    public Task OpenAsync(QuestRecord? quest, StoryRecord story, PetController petController, CancellationToken ct)
    {
        if (quest is not null && BackgroundOf(quest) is { } background)
            Window.Illustration.Scene = background;
        Tell(story);
        _species.Text = story.SecondaryBannerText;
        Object.Create(Prefabs.Instance.CharacterPortraitRenderer)
            .InitialiseWithRawImageTarget(Window.Illustration.Figure, petController.Visual.Info.Name, petController.PortraitConfig);
        return AskAsync(offersPositive: true, offersNegative: false, ct);
    }

    static string? BackgroundOf(QuestRecord quest) => (string.IsNullOrEmpty(quest.OverrideLocation)
        ? LevelGeneratorTweakable.Instance.GetLocationForTag(quest.GeneratorTag)
        : LevelGeneratorTweakable.Instance.GetLocationForId(quest.OverrideLocation))?.DefaultBackground;
}
