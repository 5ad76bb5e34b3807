namespace Tessary.Platform.Store.Providers;

/// <summary>Claims one paid order.</summary>
interface IClaimProductOrderProvider : IClaimProductOrder;
