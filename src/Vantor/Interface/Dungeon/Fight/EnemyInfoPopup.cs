/*
 * Shows one kind of enemy until the player closes it, clicks beside it or the token ends the wait.
 * OpenAsync writes the texts, counts the opening, holds the invisibility timer and has a portrait
 * renderer draw the figure into the window. The texts are written once, so they keep the values of
 * the opening while the fight goes on. The renderer belongs to this one opening and is destroyed
 * with it.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Models;
using Vantor.Hero;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Dungeon.Fight;

/// <summary>One kind of enemy from close up, with the values of one and of all together. The world goes on behind it; invisibility waits.</summary>
public sealed partial class EnemyInfoPopup : Popup
{
    const float PoseDegrees = -20;

    /// <summary>How much higher than wide the figure's picture is.</summary>
    const float PictureShape = 1.3f;

    public async Task OpenAsync(
        PlayerController? playerController, QuestRecord? quest, EnemyRecord enemy, IReadOnlyList<int> healths, CancellationToken token)
    {
        Describe(enemy, healths);
        PlayerState.CharacterData.CurrentDungeonStats.EnemyInfoOpenedCount++;
        using Meanwhile stillInvisible = Meanwhile.Set(isOpen => playerController.OrNull?.IsInvisibilityTimerPaused = isOpen);
        CharacterPortraitRenderer booth = Object.Scene.Create(CharacterPortraitRenderer.Template);
        try
        {
            Pose(booth, enemy);
            _window.Illustration.Scene = quest.GetIllustration() ?? _window.Illustration.Scene;
            await Show(open => Frame.WhenAny(open, _window.Close.NextClick, Backdrop.Shade.NextPress), token);
        }
        finally
        {
            // In the finally block, so that the renderer also goes when the wait is cancelled or
            // the posing throws.
            booth.Object.Destroy();
        }
    }

    static string Damage(float perSecond) => $"<color=#ff7d65>{perSecond:f2}</color>";

    static string Health(int amount) => $"<color=#96ff98>{amount}</color><sprite name=\"Health\">";

    void Describe(EnemyRecord enemy, IReadOnlyList<int> healths)
    {
        _window.Banner.Text = $"{healths.Count}x {enemy.Name}";
        _totalDps.Text = $"{Damage(enemy.DamagePerSecond * healths.Count)}<sprite name=\"DPS\">";
        // Adds up the health that the living have now, whereas the last line of the stats gives
        // the full health of one. Two enemies of 100, one of them down to 40, show 140 here.
        _totalHealth.Text = Health(healths.Sum());
        _window.Words.Text = enemy.Description;
        _name.Text = $"{enemy.Name} (Level {enemy.PowerLevel})";
        // The hits per second are the inverse of the cooldown: 0.8 seconds between hits gives
        // 1.25.
        _stats.Text = string.Join('\n',
            $"{Damage(enemy.DamagePerSecond)} damage per second (DPS)<sprite name=\"DPS\">",
            $"{enemy.DamageMin}-{enemy.DamageMax} Damage per hit<sprite name=\"Attack\">",
            $"{1 / enemy.AttackCooldown:f2} hits per second<sprite name=\"AttackSpeed\">",
            Health(enemy.HealthMax));
    }

    void Pose(CharacterPortraitRenderer booth, EnemyRecord enemy)
    {
        Model figure = booth.InitialiseWithRawImageTarget(_window.Illustration.Figure, enemy.VisualAssetName);
        float turn = float.DegreesToRadians(PoseDegrees);
        Vector3 size = figure.Info.Max - figure.Info.Min;
        // The width of the model's box once it is turned, as its bounds are those of the unturned
        // model. The turn is negative and so is its sine; without Abs the depth would be taken off
        // instead of added. A box 2 wide and 1 deep comes to about 1.88 + 0.34 = 2.22.
        float width = (size.X * MathF.Cos(turn)) + (size.Z * MathF.Abs(MathF.Sin(turn)));
        figure.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn);
        // A broad figure needs a taller frame, or its sides would be cut off. At a width of 2.22
        // the frame is at least 2.89 high, even if the figure measures only 2.
        booth.FrameHeight(MathF.Max(figure.Info.Height, width * PictureShape));
    }
}
