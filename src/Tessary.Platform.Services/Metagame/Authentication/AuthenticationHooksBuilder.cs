/*
 * Sorts authentication hooks into four lists, by create or authenticate and by request or
 * response, and builds one pool over each. Request hooks differ in shape, with no argument for
 * create and the player for authenticate, while both kinds of response hook are plain Hooks. The
 * shorter Add methods only forward to the longer ones.
 */
using Tessary.Platform.Metagame.Hooks;

namespace Tessary.Platform.Metagame.Authentication;

/// <inheritdoc/>
public sealed class AuthenticationHooksBuilder(IHookSerializer hookSerializer) : IAuthenticationHooksBuilder
{
    readonly List<NoArgsHook> _requestCreateHooks = [];
    readonly List<Hook> _responseCreateHooks = [];
    readonly List<SingleArgHook<IReadOnlyPlayer>> _requestAuthenticateHooks = [];
    readonly List<Hook> _responseAuthenticateHooks = [];

    /// <summary>
    /// "Arg" in the short names means the request side; AddCreateHook and AddAuthenticateHook,
    /// without it, register for the response.
    /// </summary>
    public void AddCreateArgHook(NoArgsHook hook) => AddRequestCreateHook(hook);

    public void AddRequestCreateHook(NoArgsHook hook) => _requestCreateHooks.Add(hook);

    public void AddAuthenticateArgHook(SingleArgHook<IReadOnlyPlayer> hook) => AddRequestAuthenticateHook(hook);

    public void AddRequestAuthenticateHook(SingleArgHook<IReadOnlyPlayer> hook) => _requestAuthenticateHooks.Add(hook);

    public void AddCreateHook(Hook hook) => AddResponseCreateHook(hook);

    public void AddResponseCreateHook(Hook hook) => _responseCreateHooks.Add(hook);

    public void AddAuthenticateHook(Hook hook) => AddResponseAuthenticateHook(hook);

    public void AddResponseAuthenticateHook(Hook hook) => _responseAuthenticateHooks.Add(hook);

    /// <summary>
    /// The pools get the lists themselves, not copies, which lets them see later hooks. Both
    /// response pools have the same type, so the compiler wouldn't notice if their lists were
    /// swapped.
    /// </summary>
    public (INoArgsHookPool RequestCreate, ISingleArgHookPool<IReadOnlyPlayer> RequestAuthenticate,
        IHookPool<IReadOnlyPlayer, long> ResponseCreate, IHookPool<IReadOnlyPlayer, long> ResponseAuthenticate) Build() => (
        new NoArgsHookPool(hookSerializer, _requestCreateHooks),
        new SingleArgHookPool<IReadOnlyPlayer>(hookSerializer, _requestAuthenticateHooks),
        new HookPool<IReadOnlyPlayer, long>(hookSerializer, _responseCreateHooks),
        new HookPool<IReadOnlyPlayer, long>(hookSerializer, _responseAuthenticateHooks));
}
