using System.Reflection;
using Tessary.Platform.Metagame.Exceptions;

namespace Tessary.Platform.Metagame.Hooks;

/// <summary>The hooks of one moment. A call goes through them in order, ends at the first failure, and returns their results encoded.</summary>
/// <param name="hooks">Kept, not copied: what its owner adds later is called too.</param>
public abstract class HookPoolImpl<T>(IHookSerializer serializer, List<T>? hooks) where T : IHook
{
    readonly List<T> _hooks = hooks ?? [];

    public void AddHook(T hook) => _hooks.Add(hook);

    protected byte[] CallHooksImpl(object?[] typedArgs) => CallHooksImpl(typedArgs, serializer.Marshal([]));

    protected byte[] CallHooksImpl(object?[] typedArgs, byte[] additionalArgs)
    {
        List<object> results = [];
        foreach (T hook in _hooks)
        {
            MethodInfo method = Hook.MethodOf(hook);
            Type[] parameters = [.. method.GetParameters().Select(parameter => parameter.ParameterType)];
            object[] leading = FilterArgs(parameters, typedArgs);
            if (method.Invoke(hook.Target, GenerateAdditionalArguments(parameters, leading, additionalArgs)) is { } result)
                results.Add(result);
        }
        return serializer.Marshal([.. results]);
    }

    /// <summary>For each parameter, the first argument that fits. One that finds none leaves no gap, so the later ones move up.</summary>
    static object[] FilterArgs(Type[] parameters, object?[] typedArgs) =>
        [.. parameters.Select(type => typedArgs.FirstOrDefault(type.IsInstanceOfType)).OfType<object>()];

    static bool CanUnmarshalWithSerializer(IHookSerializer candidate, byte[] additionalArgs, Type type)
    {
        try
        {
            candidate.Unmarshal(additionalArgs, type);
            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }

    object?[] GenerateAdditionalArguments(Type[] parameters, object[] leading, byte[] additionalArgs) =>
        [.. leading, .. parameters.Skip(leading.Length).Select(type => Unmarshal(additionalArgs, type))];

    object? Unmarshal(byte[] additionalArgs, Type type)
    {
        try
        {
            return serializer.Unmarshal(additionalArgs, type);
        }
        catch (Exception error)
        {
            IHookSerializer other = ChooseAndInstantiateOtherSerializer();
            if (CanUnmarshalWithSerializer(other, additionalArgs, type))
                throw new WrongMessageSerializerException(serializer.GetType(), other.GetType(), error);
            throw new Exception(
                "Failed to unmarshal additional args with know serializer types (json and protobuf) when calling hooks. "
                + "Content is possibly corrupted.", error);
        }
    }

    IHookSerializer ChooseAndInstantiateOtherSerializer() => serializer switch
    {
        HookJSONSerializer => new HookProtobufSerializer(),
        HookProtobufSerializer => new HookJSONSerializer(),
        _ => throw new Exception("Unexpected serializer type received, please verify if its correct."),
    };
}
