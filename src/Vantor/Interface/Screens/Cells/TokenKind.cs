namespace Vantor.Interface.Screens.Cells;

/// <summary>The five tokens that the hero collects.</summary>
public enum TokenKind { Revive, QuestSpeedup, ShopRefresh, DungeonEscape, SkillReroll }
