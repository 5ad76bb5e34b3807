using Tessary.Platform.Metagame.Hooks;

namespace Tessary.Platform.Metagame;

/// <summary>Takes hooks for four moments: before and after an account is created or authenticated. Each moment has two names.</summary>
public interface IAuthenticationHooksRegister
{
    void AddCreateArgHook(NoArgsHook hook);

    void AddRequestCreateHook(NoArgsHook hook);

    void AddAuthenticateArgHook(SingleArgHook<IReadOnlyPlayer> hook);

    void AddRequestAuthenticateHook(SingleArgHook<IReadOnlyPlayer> hook);

    void AddCreateHook(Hook hook);

    void AddResponseCreateHook(Hook hook);

    void AddAuthenticateHook(Hook hook);

    void AddResponseAuthenticateHook(Hook hook);
}
