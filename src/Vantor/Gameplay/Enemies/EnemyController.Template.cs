/*
 * Assembles an enemy from a model and a look. The order matters: the look and the footing come
 * first, AddBody hangs the model on the footing, and the anchors and signs are then measured from
 * that model's info. Body, anchors and signs are children of the footing, so they stay with the
 * figure when it steps aside from the enemy's own position.
 */
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Fights.Presentation;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Props;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Gameplay.Enemies;

partial class EnemyController
{
    /// <summary>Room between the head and the health bar, for the marks of stun and poison.</summary>
    const float HeadRoom = 0.15f;

    /// <summary>In metres. Numbers start above the health bar, but on the body of who is taller: above, they would leave the screen.</summary>
    const float GiantHeight = 2.9f;

    const float MarkScale = 1.6f, BossBarScale = 1.5f;

    internal static Template<EnemyController> Template(string model, EnemyLook look) => new(model, enemy =>
    {
        enemy._look = look;
        enemy.Footing = Footing.Below(enemy.Object, model);
        enemy.AddBody(model);
        enemy.AddAnchors(enemy._model.Info);
        enemy.AddSigns(enemy._model.Info.Height);
    });

    void AddBody(string model)
    {
        _model = Footing.Object.AddModel(model, machine: EnemyStates.Machine);
        _model.View.MustBeSeen = true;
        EnemyStates.Prepare(Animator, _look.AttackClip);
        // Attack puts its handlers on this, and Die calls its OnAttackEnd.
        _moments = _model.Add<CharacterAnimationEventHandler>();
        _model.Add<AttackAnimatorBehaviour>();
        _model.Add<ApplyEffectsAnimatorBehaviour>(puff => (puff.States, puff.SpawnEffect) = ([EnemyStates.Death], _look.Dying));
        _model.Add<RandomFloatAnimatorBehaviour>(pace =>
        {
            (pace.States, pace.ParameterName) = ([EnemyStates.Spawn, EnemyStates.Attack], EnemyStates.Liveliness);
            (pace.RandomMin, pace.RandomMax) = (0.85f, 1.15f);
        });
        // Only enemies without a projectile get a swing, sized by their girth: a radius of 0.5
        // gives a scale of 0.9.
        if (_look.Projectile is null)
            _model.Create(WeaponAttackEffect.Swing("slash_red")).Object.Scale = new(0.4f + _model.Info.Bodies[0].Radius);
    }

    void AddAnchors(ModelInfo body)
    {
        // Slightly above the middle: 1.1 for a body that reaches from 0 to 2.
        float chest = float.Lerp(body.Min.Y, body.Max.Y, 0.55f);
        // A giant of height 3 that stands at 0 has its chest at 1.65 and its numbers at 1.32, well
        // below its head.
        float numbers = body.Height > GiantHeight ? chest * 0.8f : body.Height + HeadRoom + HealthBar.Room;
        _projectileTarget = Footing.Object.Child("Chest", at: new(0, chest, 0));
        _projectileSpawnPoint = Footing.Object.Child("Hand", at: new(0, chest, body.Bodies[0].Radius));
        _characterEffectSpawnPoint = Footing.Object.Child("Numbers", at: new(0, numbers, 0));
    }

    void AddSigns(float height)
    {
        var effects = PlayerTweakable.Instance.Effects;
        _healthBar = Footing.Object.Create(HealthBar.Template, at: new(0, height + HeadRoom, 0));
        _sign = _healthBar.Sign.Get<CameraFacingCanvas>()!;
        // A radius of 0.5 gives a scale of 1; a boss gets 1.5 whatever its girth.
        _sign.Object.Scale = new(_look.IsBoss ? BossBarScale : 0.8f + (0.4f * _model.Info.Bodies[0].Radius));
        _stun = AddAffliction(effects.IconStun, "stun_mark");
        _poison = AddAffliction(effects.IconPoison, "poison_mark");
        FinishFight();

        // Needs the health bar to exist, as the icon goes into its row. The mark goes on the
        // footing at head height, and the Affliction switches the two together.
        Affliction AddAffliction(string picture, string mark)
        {
            Icon icon = Prefabs.Instance.CharacterEffectStaticIcon(picture);
            _healthBar.Icons.Children.Add(icon.PoppingUp());
            return new(icon, Footing.Object.AddModel(mark, at: new(0, height, 0), scale: MarkScale));
        }
    }
}
