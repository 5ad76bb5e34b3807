using Tessary.Platform.Metagame.Hooks;

namespace Tessary.Platform.Metagame.Authentication;

/// <summary>Makes a pool for each moment of authentication. The pools also call hooks that are added later.</summary>
public interface IAuthenticationHooksBuilder : IAuthenticationHooksRegister
{
    (INoArgsHookPool RequestCreate, ISingleArgHookPool<IReadOnlyPlayer> RequestAuthenticate,
        IHookPool<IReadOnlyPlayer, long> ResponseCreate, IHookPool<IReadOnlyPlayer, long> ResponseAuthenticate) Build();
}
