using Vantor.GameData.Tuning;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Town;
using Vantor.Interface.Dungeon.Dialogs;

namespace Vantor.Gameplay.Dungeon;

/// <summary>What a click on the level means: walk there, or up to what was clicked. In the town that also begins a talk, or opens a shop.</summary>
partial class DungeonMain
{
    /// <summary>The container that a click has sent the hero to, from his arrival until the encounter interrupt takes it up.</summary>
    EncounterContainer? _arrivedAt;

    Action? OrderAt(Vector2 pixel)
    {
        if (GetClickedEncounter(pixel) is not { } container)
            return _cameraController.Camera.ToGround(pixel) is { } point ? () => WalkTo(point, onArrival: null) : null;
        Vector3 place = container.Position + (SideToStandOn(container) * QuestTweakable.Instance.ClickToTriggerNpcQuestTargetDistance);
        return () => WalkTo(place, SceneIsQuestLocation ? null : () => _arrivedAt = container);
    }

    /// <summary>In a level the hero steps before a chest or fountain: behind it he would be half hidden.</summary>
    Vector3 SideToStandOn(EncounterContainer container)
    {
        if (container.Holds<ShopCounter>())
            return container.Object.Forward;
        return (SceneIsQuestLocation ? -_cameraController.Camera.Object.Forward : _playerController.Position - container.Position).Flat().Unit().Raised();
    }

    void WalkTo(Vector3 destination, Action? onArrival)
    {
        _steering.WalkTo(destination, onArrival);
        _ui.CoWaypoint(destination, Token).Drop(this);
    }

    /// <summary>Also whoever has no quest: a click only leads to where he stands, but further clicks must not lead past him.</summary>
    object? FindClicked(Vector2 pixel)
    {
        Ray sight = _cameraController.Camera.ToRay(pixel);
        return GetClickedEncounter(pixel) ?? (object?)Game.World.FindAll<Townsperson>().FirstOrDefault(person => HitsCharacterAt(person.Position, sight));
    }

    /// <summary>Whoever has nothing more to say is walked up to all the same, unless somebody who has stands in the same place.</summary>
    EncounterContainer? GetClickedEncounter(Vector2 pixel)
    {
        Ray sight = _cameraController.Camera.ToRay(pixel);
        if (SceneIsQuestLocation)
            return _encounterContainers.Find(IsClickedThing);
        return _encounterContainers.Find(IsClicked)
            ?? Game.World.FindAll<EncounterContainer>().Where(IsSpeaker).FirstOrDefault(IsClicked)
            ?? _encounterContainers.Find(container => container.Object.Find<ShopCounter>()?.Shape.Hit(sight) != null);

        static bool IsSpeaker(EncounterContainer container) => container.Object.Find<StoryBubble>(hiddenToo: true) != null;
        bool IsClicked(EncounterContainer container) => container.IsActive
            && (HitsCharacterAt(container.Position, sight) || container.Object.Find<StoryBubble>()?.Raycast(pixel) == true);
        bool IsClickedThing(EncounterContainer container) => container.IsActive && !container.Holds<GateEncounter>() && _ground.Fog.IsExplored(container.Position)
            && container.Object.FindAll<Body>().Any(body => body.IsSolid
                && (body.Hit(sight) != null || HitsCharacterAt(container.Position, sight, (body.Object as Model)?.Info.Height ?? 0)));
    }

    /// <summary>A character counts as an upright card that faces the camera.</summary>
    /// <param name="height">Of a thing that may be taller.</param>
    static bool HitsCharacterAt(Vector3 feet, Ray sight, float height = 0)
    {
        QuestTweakable tuning = QuestTweakable.Instance;
        Vector3 middle = feet + new Vector3(0, tuning.ClickToTriggerNpcQuestTouchPositionElevation, 0);
        Vector2 along = sight.Direction.Flat();
        float distance = Vector2.Dot((middle - sight.Start).Flat(), along) / along.LengthSquared();
        Vector3 miss = sight.At(distance) - middle;
        Vector2 reach = tuning.ClickToTriggerNpcQuestTouchPositionRanges;
        float top = MathF.Max(reach.Y, feet.Y + height - middle.Y);
        return distance > 0 && miss.Flat().Length() < reach.X && miss.Y > -reach.Y && miss.Y < top;
    }
}
