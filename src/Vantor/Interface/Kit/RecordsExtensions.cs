using Vantor.GameData;
using Vantor.LevelGenerator;

namespace Vantor.Interface.Kit;

/// <summary>The pictures and templates that belong to rows of the tables. What is missing gives null.</summary>
public static class RecordsExtensions
{
    /// <summary>The background picture of the place where a quest is played.</summary>
    public static string? GetIllustration(this QuestRecord? quest) => quest.GetLocation()?.DefaultBackground;

    public static LocationSpec? GetLocation(this QuestRecord? quest) => quest switch
    {
        { GeneratorTag.Length: > 0 } => LevelGeneratorTweakable.Instance.GetLocationForTag(quest.GeneratorTag),
        { OverrideLocation.Length: > 0 } => LevelGeneratorTweakable.Instance.GetLocationForId(quest.OverrideLocation),
        _ => null,
    };

    /// <summary>The picture that stands for a quest's goal.</summary>
    public static string? GetCustomOrRequiredItemSprite(this QuestRecord quest) => quest switch
    {
        { Info.IllustrationSpriteName.Length: > 0 } => Sprites.Illustration(quest.Info.IllustrationSpriteName),
        { RequiredAmount: > 0 } => DungeonItemRecord.GetItem(quest.RequiredItem).LoadSprite(),
        { ShouldSavePet: true } => PetVisualRecord.Get(quest.RequiredPet).Sprite,
        _ => null,
    };

    public static string? GetPortrait(this EnemyRecord enemy) => Sprites.Illustration(enemy.PortraitName);

    /// <summary>The template of the enemy's figure.</summary>
    public static Template? GetController(this EnemyRecord enemy) => Game.Current.Templates.GetValueOrDefault($"Monsters/{enemy.VisualAssetName}");
}
