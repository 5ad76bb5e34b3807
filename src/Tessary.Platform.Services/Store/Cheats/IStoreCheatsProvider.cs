namespace Tessary.Platform.Store.Cheats;

/// <summary>Carries out what <see cref="IStoreCheats"/> offers.</summary>
interface IStoreCheatsProvider : IStoreCheats;
