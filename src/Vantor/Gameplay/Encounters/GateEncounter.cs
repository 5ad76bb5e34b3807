/*
 * Resolves the hero's meeting with a closed gate. FromSpec must run first, because the story named
 * by the spec holds the key and the skill difficulties. ResolveAsync opens the gate at once when
 * the key is among the collected items. Otherwise it shows the skill popup, where the loop in
 * TrySkillsAsync offers the rows, plays out the chosen skill and asks again after a failure.
 * Success there opens the gate first and clears the blockers afterwards.
 */
using CorvaneCore.Random;
using Vantor.Audio;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Encounters.Specs;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Popups;

namespace Vantor.Gameplay.Encounters;

/// <summary>A door that bars the way. Its key opens it; without one the hero may pick the lock, once, or bash it until it gives.</summary>
public sealed partial class GateEncounter : Component, IEncounter
{
    /// <summary>The name of the motion that the <see cref="MotionPlayer"/>s of a blocker play before it goes.</summary>
    public const string BlockerMotion = "Open";

    const float LongestBlockerSeconds = 5;

    GateEncounterSpec _spec;
    IReadOnlyList<SceneObject> _blockers = [];
    /// <summary>
    /// Kept on the gate and not in the dialog, so leaving and coming back gives no second try at
    /// the lock.
    /// </summary>
    bool _lockPickFailed;

    public string MapIcon => _icon ?? MapTweakable.Instance.GateIcon;

    public Colour MapIconColor => MapTweakable.Instance.IconColor;

    float Range => Object.FindAbove<EncounterContainer>()!.AggroRange;

    /// <summary>
    /// Looked up on first use and then kept, so a spec set later would not change it.
    /// </summary>
    StoryRecord Story => field ??= StoryRecord.FromCSV(_spec.Story);

    /// <param name="blockers">What else keeps the passage shut. Only a skill removes it, so a gate with a key should have none.</param>
    public void FromSpec(GateEncounterSpec spec, IReadOnlyList<SceneObject> blockers) => (_spec, _blockers) = (spec, blockers);

    /// <summary>
    /// A story that lacks the amount or the item has no key, so this is false whatever the hero
    /// carries. Otherwise the item's presence is enough; its count is not read.
    /// </summary>
    public bool PlayerHasKey(IReadOnlyDictionary<string, int> collectedItems) =>
        Story is { RequiredAmount: not null, RequiredItem: { } key } && collectedItems.ContainsKey(key);

    public void UpdateState(IReadOnlyDictionary<string, int> collectedItems) => _decal.Setup(Story.RequiredItem, PlayerHasKey(collectedItems));

    public bool PositionIsInFront(Vector3 position) => Vector3.Dot(Object.Forward, position - Position) > 0;

    /// <summary>Returns whether the gate is open.</summary>
    public async Task<bool> ResolveAsync(
        CharacterData hero, PlayerController avatar, CameraController camera, IReadOnlyDictionary<string, int> collectedItems,
        CancellationToken token)
    {
        if (PlayerHasKey(collectedItems))
        {
            hero.TrackProgress(ProgressEvent.DoorOpenedWithKey, true);
            Unlock(hasKey: true);
            return true;
        }
        if (!await Prefabs.Instance.SkillCheckPopup.ShowAsync(dialog => TrySkillsAsync(dialog, hero, avatar, camera, token)))
            return false;
        await RemoveBlockersAsync(token);
        return true;
    }

    protected override void OnStart()
    {
        _decal.FitInto(Range);
        _decal.Setup(Story.RequiredItem, isKeyFound: false);
    }

    async Task<bool> TrySkillsAsync(
        SkillCheckPopup dialog, CharacterData hero, PlayerController avatar, CameraController camera, CancellationToken token)
    {
        dialog.Configure(Story);
        // Ends only with a result that has no row or with success. The rows are built anew on each
        // pass, so a lock pick that just failed comes back spent.
        while (true)
        {
            (SkillCheckPopup.Result result, SkillCheckEntry.Config? row) =
                await dialog.OnResultAsync(false, hero, [.. SkillRows(hero)], false, token);
            if (row is null)
                return false;
            bool succeeded = result == SkillCheckPopup.Result.SkillSuccess;
            if (row.Type == SkillCheckEntry.Config.ButtonType.LockPick)
            {
                PickLock(succeeded, hero);
            }
            else
            {
                dialog.Object.IsActive = false;
                await ForceDoorAsync(succeeded, hero, avatar, camera, token);
            }
            if (succeeded)
                return true;
            dialog.Object.IsActive = true;
        }
    }

    IEnumerable<SkillCheckEntry.Config> SkillRows(CharacterData hero)
    {
        if (Story.LockpickDifficulty is { } pick)
        {
            // An override below 1 means none: 0 with a story difficulty of 4 gives 4, while an
            // override of 6 gives 6.
            int difficulty = _spec.OverrideSkillCheckDifficultyLockPick >= 1 ? _spec.OverrideSkillCheckDifficultyLockPick : pick;
            yield return new(SkillCheckEntry.Config.ButtonType.LockPick, difficulty, hero.LockPickSkill, !_lockPickFailed);
        }
        if (Story.ForceDoorDifficulty is { } bash)
        {
            int difficulty = _spec.OverrideSkillCheckDifficultyBash >= 1 ? _spec.OverrideSkillCheckDifficultyBash : bash;
            yield return new(SkillCheckEntry.Config.ButtonType.ForceDoor, difficulty, hero.ForceDoorSkill, true);
        }
    }

    void PickLock(bool succeeds, CharacterData hero)
    {
        _lockPickFailed = !succeeds;
        hero.TrackProgress(ProgressEvent.LockPick, succeeds);
        if (succeeds)
            Unlock(hasKey: false);
    }

    void Unlock(bool hasKey)
    {
        VantorAudio.HandleAudioEvent("lock_pick", Object);
        OpenGate(hasKey);
    }

    async Task ForceDoorAsync(bool succeeds, CharacterData hero, PlayerController avatar, CameraController camera, CancellationToken token)
    {
        hero.TrackProgress(ProgressEvent.Bash, succeeds);
        if (succeeds)
        {
            await BashAsync(avatar, camera, hurts: false, onHit: () => OpenGate(), token);
            return;
        }
        // Health is taken before the motion starts, and the returned change is only shown when the
        // blow lands. Cancelling the motion therefore does not undo the loss.
        int change = hero.AddHealthSparingLife(-RollBashDamage(hero));
        await BashAsync(avatar, camera, hurts: true, onHit: () => avatar.AnimateHealth(change, true, displayZero: true), token);
    }

    static int RollBashDamage(CharacterData hero)
    {
        PowerLevelRecord level = PowerLevelRecord.GetPowerLevelForTrophies(hero.Trophies);
        int roll = StaticRandom.Instance.Next(level.HealthPotionMin, level.HealthPotionMax);
        // MathF.Round sends halves to the even number: a multiplier of 0.5 and a roll of 5 make
        // 2.5, which becomes 2.
        return (int)MathF.Round(Tweakable.Instance.ForceDoorDamageMultiplier * roll);
    }

    async Task BashAsync(PlayerController avatar, CameraController camera, bool hurts, Action onHit, CancellationToken token)
    {
        camera.Snap();
        camera.LookAt(Object, 0, 0);
        // The hero bashes from the side he came from: Forward if he is in front, its opposite if
        // not. He is put Range away from the gate along it.
        Vector3 start = avatar.Position, side = PositionIsInFront(start) ? Object.Forward : -Object.Forward;
        Put(Position + (side * Range));
        try
        {
            await avatar.PlayBashAsync(Object, side, hurts, (() => Shudder(side)) + onHit, token);
            if (hurts)
                await Frame.Delay(Tweakable.Instance.ForceDoorInterludeDuration, token);
        }
        finally
        {
            // Runs on cancellation too, or the camera would stay fixed on the gate.
            camera.ReturnToSpringyMode();
        }
        // Only a failed bash puts the hero back; after a success he is left where the bash ended.
        if (hurts)
            Put(start);

        void Put(Vector3 place)
        {
            avatar.SetPosition(place);
            camera.Snap();
        }
    }

    async Task RemoveBlockersAsync(CancellationToken token)
    {
        List<MotionPlayer> motions = [.. _blockers.SelectMany(blocker => blocker.FindAll<MotionPlayer>())];
        motions.ForEach(motion => motion.Play(BlockerMotion));
        double latest = Time.Elapsed + LongestBlockerSeconds;
        // Without any motions the loop ends at once and the blockers go without a wait. The time
        // limit keeps a motion that loops from holding up the run.
        while (motions.Exists(motion => motion.IsPlaying) && Time.Elapsed < latest)
            await Frame.Next(token);
        foreach (SceneObject blocker in _blockers)
            blocker.IsActive = false;
    }
}
