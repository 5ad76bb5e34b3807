/*
 * Runs a bout of fishing from the first cast to the summary for the analytics. OpenAsync stores
 * what the bout works with in _outing, which the other steps read, so it has to be set first.
 * FishAsync then keeps a visit running at each spot and looks at them once a frame. A hooked fish
 * goes through ReelInAsync to the bait stock, which gets RollAsync for the reels and
 * ShowOutcomeAsync for the result. The loop waits for all of that before it serves another spot.
 */
using CorvaneCore.Random;
using Vantor.Audio;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Hero.Trades;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Fishing;

/// <summary>One bout of fishing. A fish that is clicked in time costs a bait and brings the reels, which decide whether it is landed.</summary>
public sealed partial class FishingPopup : Popup
{
    const string EscapedPicture = "icons/fishing_rod.png";

    static readonly Vector3 AboveTheSplash = new(0, 1.2f, 0);

    Outing _outing = null!;   // set at the opening
    int _attempts, _catches;

    protected override string? OpenSound => null;

    /// <summary>Ends with the close button or the last bait. Every attempt is saved.</summary>
    /// <param name="foodRequests">What the pets still want.</param>
    public Task OpenAsync(
        CharacterData characterData, Camera camera, FishStock fishes, BaitStock baits,
        IReadOnlyList<FoodRequest> foodRequests, PlayerController player, CancellationToken ct) => Show(async open =>
    {
        _outing = new(characterData, player, camera, new(camera, player.Object), fishes, baits, foodRequests);
        (int baitsAtStart, double start) = (baits.Values.Sum(), Time.UnscaledElapsed);
        // This also chooses a bait. Without it Selected would still be null, and FishAsync would
        // end at once.
        _baits.Show(baits);
        await FishAsync(open);
        player.Idle();
        // Reached only when FishAsync returns normally; a cancelled bout throws past it and sends
        // no summary.
        characterData.Analytics.TrackFishingEncounterSummary(baitsAtStart, _attempts, _catches, (float)(Time.UnscaledElapsed - start));
    }, ct);

    static float FirstHaste()
    {
        FishingTweakable tuning = FishingTweakable.Instance;
        // With bounds of 0.2 and 0.6, a draw of 0.5 gives 0.4: the wait for the fish is 40%
        // shorter.
        return float.Lerp(tuning.SpotEmptyTimeInitialReductionRateMin, tuning.SpotEmptyTimeInitialReductionRateMax, StaticRandom.Shared.NextSingle());
    }

    async Task FishAsync(CancellationToken token)
    {
        Visit[] visits = [.. Enumerable.Range(0, _spots.Length).Select(spot => SetupFish(spot, FirstHaste(), token))];
        // One task for the whole bout, so a click that comes while the loop is busy elsewhere is
        // still found at the next check.
        Task closing = _close.NextClick(token);
        if (_baits.Selected is not null)
            Cast();
        for (; _baits.Selected is not null && !closing.IsCompletedSuccessfully; await Frame.Next(token))
        {
            for (int spot = 0; spot < visits.Length; spot++)
            {
                // The bait is read anew for each spot, as a fish at an earlier spot may have used
                // up the last one.
                if (!visits[spot].End.IsCompleted || _baits.Selected is not { } bait)
                    continue;
                // The visit is over, so this await returns at once, or throws what ended it. A
                // fish that left is null and doesn't match: it costs no bait, and the spot just
                // gets the next one.
                if (await visits[spot].End is ({ } fish, var point))
                    await ReelInAsync(new(_spots[spot], fish, visits[spot].Difficulty, point), bait, token);
                visits[spot] = SetupFish(spot, haste: 0, token);
            }
        }
        // Tells running out of baits from leaving by the close button, which needs no message.
        if (_baits.Selected is null)
            _outing.Avatar.AnimateStatusText("You are out of baits!", Colour.White);
    }

    /// <param name="haste">The share by which the wait for the fish is shortened.</param>
    Visit SetupFish(int index, float haste, CancellationToken token)
    {
        FishButton spot = _spots[index];
        // Keeps clear of where the other spots are now. In the first round, those not yet placed
        // count at their usual places.
        spot.Shift = _outing.Ground.PlaceNear(UsualPlaces[index], [.. _spots.Where(other => other != spot).Select(other => other.Shift)]);

        FishRecord fish = FishRecord.RandomPick();
        // The upper bound of Next is exclusive, hence the + 1: for 3 to 5 it draws from 3, 4 and
        // 5.
        int difficulty = StaticRandom.Instance.Next(fish.DifficultyMin, fish.DifficultyMax + 1);
        string? eater = FishRecord.GetEaters(fish).FirstOrDefault()?.Sprite;
        // Without a request this is 0, which hides the wish on the card.
        int wanted = _outing.FoodRequests.FirstOrDefault(request => request.Fish == fish)?.Amount ?? 0;
        int owned = _outing.Fishes.GetValueOrDefault(fish);
        return new(spot.OnCatchButtonAsync(haste, _outing.Camera, fish, difficulty, eater, wanted, owned, token), difficulty);
    }

    void Cast()
    {
        _outing.Avatar.FishingStart();
        // After a catch with the last bait the hero still takes up his pose, but no line is heard.
        if (_baits.Selected is not null)
            VantorAudio.HandleAudioEvent("cast_line");
    }

    Task ReelInAsync(Bite bite, BaitRecord bait, CancellationToken token) => _outing.Baits.FishAsync(
        bait, bite.Fish, _outing.Fishes,
        roll: () => RollAsync(bite.Difficulty, bait.SkillBonus, token),
        show: isCaught => ShowOutcomeAsync(bite, isCaught, token));

    async Task<(bool Success, int RerollTokensUsed)> RollAsync(int difficulty, int bonus, CancellationToken token)
    {
        // The selection may change here or become null. The bonus was passed in beforehand, so the
        // roll still counts the bait that the fish was hooked with.
        _baits.Show(_outing.Baits);
        // Holds the fish at the other spots, which would otherwise come and go unseen behind the
        // reels.
        Array.ForEach(_spots, spot => spot.Paused = true);
        (_dusk.IsActive, _dusk.Opacity) = (true, 0);
        _dusk.FadeTo(1, Theme.Darken).Drop();
        (bool, int) outcome = await _wheel.OnResultAsync(difficulty, bonus, _outing.Hero, forcedResult: null, BaitStock.FishingReason, token);
        await Frame.WhenAll(_wheel.PopOut(token), _dusk.FadeTo(0, Theme.Fade, token));
        _wheel.IsActive = _dusk.IsActive = false;
        Array.ForEach(_spots, spot => spot.Paused = false);
        // Undoes the lock from the click on the fish; without this no further fish could be
        // clicked.
        _water.IgnoresPointer = false;
        return outcome;
    }

    async Task ShowOutcomeAsync(Bite bite, bool isCaught, CancellationToken token)
    {
        // Counts escaped fish as well, so _catches never exceeds _attempts.
        _attempts++;
        if (!isCaught)
        {
            _outing.Avatar.AnimateNegativeReceived(bite.Point, "The fish escaped", EscapedPicture, shouldStayOnScreen: true);
            return;
        }

        FishRecord fish = bite.Fish;
        _catches++;
        VantorAudio.HandleAudioEvent("fish_caught");
        _outing.Avatar.AnimateReceived(bite.Point + AboveTheSplash, fish.Id, fish.Rarity, fish.Sprite, shouldStayOnScreen: true);
        _outing.Avatar.FishingCatch();
        bite.Spot.ShowCatchEffect();
        // Lets the catch be seen before the next cast replaces it. The spots are no longer paused,
        // so their fish move on during this delay.
        await Frame.Delay(FishingTweakable.Instance.CatchingAnimationDuration, token);
        Cast();
    }

    sealed record Outing(
        CharacterData Hero, PlayerController Avatar, Camera Camera, FishingGround Ground, FishStock Fishes,
        BaitStock Baits, IReadOnlyList<FoodRequest> FoodRequests);

    /// <summary>A fish on its way to a spot, or at it.</summary>
    readonly record struct Visit(Task<(FishRecord? Fish, Vector3 Point)> End, int Difficulty);

    readonly record struct Bite(FishButton Spot, FishRecord Fish, int Difficulty, Vector3 Point);
}
