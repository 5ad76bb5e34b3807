using Tessary.Platform.Store.Cheats;

namespace Tessary.Platform.Store.Handlers;

/// <summary>The requests behind <see cref="IStoreCheats"/>.</summary>
interface IStoreCheatsHandler : IStoreCheats;
