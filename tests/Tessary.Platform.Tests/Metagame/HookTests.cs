/*
 * Tests hooks, which are methods of an object found by name, and the pools that call them. A pool
 * matches typed arguments and serialized ones from the server to a method's parameters, calls its
 * hooks in order and serializes their results. Both the JSON and the Protobuf serializer are
 * covered, and they match differently: JSON by the members an argument has, Protobuf by its
 * message name. Target supplies methods of various shapes and remembers what Take was given.
 */
using System.Reflection;
using System.Text;
using Protos.V1;
using Tessary.Platform.Metagame;
using Tessary.Platform.Metagame.Authentication;
using Tessary.Platform.Metagame.Exceptions;
using Tessary.Platform.Metagame.Hooks;

namespace Tessary.Platform.Tests.Metagame;

public sealed class HookTests
{
    static readonly HookJSONSerializer Json = new();
    static readonly HookProtobufSerializer Protobuf = new();

    readonly Target _target = new();

    [Fact]
    public void A_method_of_the_wrong_shape_is_refused()
    {
        // The lookup is case-sensitive: Target has Seven, not "seven". The shape is checked on
        // construction, before a pool can call the hook.
        Assert.Equal("Provided hook method doesn't exist", Refusal(() => new Hook(_target, "seven")));
        Assert.Equal("This hook only accepts methods without arguments", Refusal(() => new NoArgsHook(_target, nameof(Target.Join))));
        Assert.Equal("First method argument must be of type System.Object", Refusal(() => new Hook<object>(_target, nameof(Target.Join))));
        Assert.Equal("This hook only accepts a single, predefined argument", Refusal(() => new SingleArgHook<string>(_target, nameof(Target.Join))));

        static string Refusal(Func<Hook> make) => Assert.Throws<Exception>(make).Message;
    }

    [Fact]
    public void Results_come_back_in_order_without_the_silent_ones()
    {
        List<NoArgsHook> hooks = [];
        // The pool keeps this very list, so the hooks added to it further down are called as well.
        var pool = new NoArgsHookPool(Json, hooks);
        Assert.Equal("[]", Text(pool.CallHooks()));
        Assert.Empty(new NoArgsHookPool(Protobuf).CallHooks());

        hooks.AddRange(new[] { nameof(Target.Seven), nameof(Target.Nothing), nameof(Target.Abc) }.Select(name => new NoArgsHook(_target, name)));

        // The method without a return value leaves no entry. Results are serialized one by one and
        // then as a list, which is why "abc" is quoted twice.
        Assert.Equal("""["7","\"abc\""]""", Text(pool.CallHooks()));
    }

    /// <summary>
    /// Join has two string parameters and both get "a", because an argument is not used up by the
    /// first match; "b" is passed over.
    /// </summary>
    [Fact]
    public void Each_parameter_takes_the_first_argument_of_its_type() =>
        Assert.Equal("""["\"aa\""]""", Text(new HookPool<string, string>(Json, [new(_target, nameof(Target.Join))]).CallHooks("a", "b", [])));

    [Fact]
    public void JSON_arguments_with_a_member_too_many_are_passed_over()
    {
        // The first object has Gems, which Purse lacks, so the purse comes from the third.
        // Likewise Config has members unknown to ConfigSpec, and the spec comes from the fourth.
        byte[] sent = Json.Marshal([new { Coins = 1, Gems = 2 }, new Config { Name = "too much" }, new Purse(3), new ConfigSpec { Name = "shop" }]);

        new HookPool<string>(Json, [new(_target, nameof(Target.Take))]).CallHooks("text", sent);

        Assert.Equal(("text", new Purse(3), new ConfigSpec { Name = "shop" }), _target.Taken);
    }

    [Fact]
    public void Packed_arguments_go_by_their_names_and_a_parameter_without_one_stays_empty()
    {
        // No Purse is sent, so that parameter is null, and the Response matches no parameter and
        // is ignored.
        byte[] sent = Protobuf.Marshal([new Response { Code = "200" }, new ConfigSpec { Name = "shop" }]);

        byte[] results = new HookPool<string>(Protobuf, [new(_target, nameof(Target.Take))]).CallHooks("text", sent);

        Assert.Equal(("text", null, new ConfigSpec { Name = "shop" }), _target.Taken);
        Assert.Equal("type.googleapis.com/protos.v1.ConfigSpec", Assert.Single(Intermediate.Parser.ParseFrom(results).Values).TypeUrl);
    }

    [Fact]
    public void The_other_encoding_is_told_apart_from_rubbish()
    {
        var pool = new HookPool<string>(Json, [new(_target, nameof(Target.Take))]);

        // Bytes that parse as the other encoding get a message of their own; 0xFF parses as
        // neither and is reported as corrupted.
        Assert.Equal(
            "Received a message encoded as Protobuf but expected  JSON. Please, check if your client and server are using the same serializer type.",
            Assert.Throws<WrongMessageSerializerException>(() => pool.CallHooks("", Protobuf.Marshal([new Response()]))).Message);
        Assert.EndsWith("when calling hooks. Content is possibly corrupted.", Assert.Throws<Exception>(() => pool.CallHooks("", [0xFF])).Message);
    }

    [Fact]
    public void A_hook_that_throws_ends_the_call()
    {
        var pool = new ArgsHookPool(Json, [new Hook(_target, nameof(Target.Fail)), new Hook(_target, nameof(Target.Take))]);

        // Reflection wraps what the hook threw. Take stands second and must not run, so Taken
        // keeps its default.
        Assert.IsType<InvalidOperationException>(Assert.Throws<TargetInvocationException>(() => pool.CallHooks(["text"])).InnerException);
        Assert.Equal(default, _target.Taken);
    }

    [Fact]
    public void Each_moment_of_authentication_calls_its_own_hooks_also_later_ones()
    {
        var builder = new AuthenticationHooksBuilder(Json);
        // Built before any hook is added, so the pools must see later additions.
        var pools = builder.Build();
        var player = new Player { Id = "0123456789abcdef" };
        builder.AddCreateArgHook(new(_target, nameof(Target.Seven)));
        builder.AddAuthenticateArgHook(new(_target, nameof(Target.Name)));
        builder.AddCreateHook(new(_target, nameof(Target.Later)));
        builder.AddAuthenticateHook(new(_target, nameof(Target.Abc)));

        Assert.Equal("""["7"]""", Text(pools.RequestCreate.CallHooks()));
        // ShortId is the first eight characters of the id. The next line checks that the time is
        // passed on: 100 becomes 101 in Later.
        Assert.Equal("""["\"01234567\""]""", Text(pools.RequestAuthenticate.CallHooks(player)));
        Assert.Equal("""["101"]""", Text(pools.ResponseCreate.CallHooks(player, 100, [])));
        Assert.Equal("""["\"abc\""]""", Text(pools.ResponseAuthenticate.CallHooks(player, 100, [])));
    }

    static string Text(byte[] bytes) => Encoding.UTF8.GetString(bytes);

    sealed record Purse(int Coins);

    sealed class Target
    {
        /// <summary>
        /// Stays at its default until Take runs, which is how a test can tell that Take was not
        /// called.
        /// </summary>
        public (string?, Purse?, ConfigSpec?) Taken { get; private set; }

        public static int Seven() => 7;

        public string Abc() => "abc";

        public void Nothing() { }

        public void Fail() => throw new InvalidOperationException();

        public string Join(string first, string second) => first + second;

        public string Name(IReadOnlyPlayer player) => player.ShortId;

        public long Later(long time) => time + 1;

        /// <summary>
        /// Mixes a plain argument with two optional ones of different types, and returns the spec
        /// so that the serialized result can be checked too.
        /// </summary>
        public ConfigSpec? Take(string text, Purse? purse, ConfigSpec? spec)
        {
            Taken = (text, purse, spec);
            return spec;
        }
    }
}
