namespace Tessary.Platform.Attribution;

/// <summary>The attribution service while the platform is built.</summary>
interface IAdjustInternal
{
    IAdjust? Instance { get; }

    void Initialize(AdjustOptions options, IPlatformIdentification identification);
}
