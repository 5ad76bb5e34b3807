using Vantor.Audio;
using Vantor.Gameplay.Sight;
using Vantor.Hero;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Map;

/// <summary>The map of what the hero has seen. Dragging moves it, the wheel zooms, and a click chooses a waypoint to teleport to.</summary>
public sealed partial class MapUI : Popup
{
    const float ZoomPerNotch = 0.5f;

    VisibilityController _sight = null!;
    Vector3? _destination;
    bool _rebuildMapOnOpen;

    public MapChart Chart { get; } = new();

    // The run plays the sounds of the map.
    protected override string? OpenSound => null;
    protected override string? CloseSound => null;

    /// <summary>Tells it that obstacles come and go in this level.</summary>
    public void InvalidateMap() => _rebuildMapOnOpen = true;

    /// <summary>Draws the chart once while the level loads: the first time takes long enough to be seen.</summary>
    public void Prepare(VisibilityController sight) => Chart.Draw(sight, sight.Position, PlayerState.CharacterData.Avatar);

    /// <summary>Returns the place that the hero shall be teleported to, if one was chosen and confirmed.</summary>
    /// <param name="closeButton">Stays bright above the backdrop, with all else on its canvas. The rest of the HUD makes way.</param>
    public async Task<Vector3?> OpenAsync(VisibilityController sight, Vector3 playerPosition, Button closeButton, CancellationToken token)
    {
        _sight = sight;
        if (_rebuildMapOnOpen)
            sight.RecalculateNavMesh();
        sight.UpdateMapIconsVisibility(onBecomeVisible: null);
        Canvas corner = closeButton.Canvas!;
        Canvas? hud = Backdrop.Parent?.FindAbove<Canvas>();
        int usualOrder = corner.Order;
        using Meanwhile shown = Meanwhile.Set(isOpen =>
        {
            corner.OrNull?.Order = isOpen ? CanvasOrder.Counters : usualOrder;
            hud.OrNull?.IsVisible = !isOpen || hud == corner;
            Object.OrNull?.IsActive = isOpen;
        });
        _title.Text = PlayerState.CharacterData.CurrentDungeonQuest?.Info.QuestTitle ?? "Latebell";
        Chart.Draw(sight, playerPosition, PlayerState.CharacterData.Avatar);
        Choose(null);
        bool teleports = await Show(
            open => FirstOf(open, (_teleportButton.NextClick, true), (closeButton.NextClick, false), (Backdrop.Shade.NextPress, false)), token);
        return teleports ? _destination : null;
    }

    void Pan(PointerEvent drag) => Render(Chart.View.Dragged(drag.Way));

    void Zoom(PointerEvent wheel) => Render(_sight.Map.ZoomAt(Chart.View, Chart.SpotOf(wheel), wheel.Notches * ZoomPerNotch));

    void Render(MapView view) => _sight.RenderMap(view.Centre.Raised(), view.Zoom);

    void Pick(PointerEvent click)
    {
        if (click.WasDragged)
            return;
        Choose(_sight.MapToTeleport(Chart.View, Chart.SpotOf(click)));
        if (_destination != null)
            VantorAudio.HandleAudioEvent("ItemSelected");
    }

    void Choose(Vector3? destination)
    {
        Chart.Destination = _destination = destination;
        _teleportButton.IsActive = destination != null;
        _teleportInstruction.IsActive = destination == null && _sight.TeleportIsAvailable;
    }
}
