using KVR.Modules.QualitySettings;

namespace Vantor.Gameplay.Sight;

/// <summary>Spares weak machines the costly parts of its object.</summary>
public sealed class QualityFilter : Component
{
    [Flags]
    public enum FilterAction { DisableObject = 1, DisableParticleLights = 2, SetLightRangeTo1 = 4 }

    /// <summary>It acts on this tier and on those below.</summary>
    public SimpleQuality Quality { get; set; }

    public FilterAction Actions { get; set; }

    protected override void OnStart()
    {
        if (Quality < Tessary.Quality.Instance?.CurrentRuntimeQuality)
            return;
        PointLight? light = Object.Get<PointLight>();
        if (Actions.HasFlag(FilterAction.DisableParticleLights) && Object.Get<ParticleView>() != null)
            light?.IsEnabled = false;
        if (Actions.HasFlag(FilterAction.SetLightRangeTo1))
            light?.Range = 1;
        if (Actions.HasFlag(FilterAction.DisableObject))
            Object.IsActive = false;
    }
}
