/*
 * Checks what the program settles before and around play: how it complains about a wrong command
 * line, how it sorts graphics renderers into kinds, and how keys of the keyboard map to keys of
 * the game. The tests share no state.
 */
using Raylib_cs;
using Vantor.Desktop.Hosting;

namespace Vantor.Desktop.Tests.Hosting;

public class OptionsTests
{
    /// <summary>
    /// Each line is split at its spaces, so '--after soon' arrives as two arguments. Only the start
    /// of the message is compared. The last address is well formed and is refused only because no
    /// scene comes with it.
    /// </summary>
    [Theory]
    [InlineData("--fast", "There is no option '--fast'")]
    [InlineData("--scene", "'--scene' needs a value")]
    [InlineData("--after soon", "'--after' needs seconds")]
    [InlineData("--after -1", "'--after' needs seconds")]
    [InlineData("--after Infinity", "'--after' needs seconds")]
    [InlineData("--measure 0", "'--measure' needs a number")]
    [InlineData("--quality 7", "'--quality' needs low")]
    [InlineData("--size 1280", "'--size' needs a size")]
    [InlineData("--size 0x720", "'--size' needs a size")]
    [InlineData("--picture shot.doc", "'--picture' needs a file")]
    [InlineData("--server localhost", "'--server' needs an address")]
    [InlineData("--server localhost:70000", "'--server' needs an address")]
    [InlineData("--server localhost:3250", "'--server' needs a '--scene'")]
    public void A_mistake_is_named(string line, string complaint) =>
        Assert.StartsWith(complaint, Assert.Throws<CannotPlayException>(() => Options.Parse(line.Split(' '))).Message);

    /// <summary>
    /// 'LLVM' alone doesn't mean software: the RX 6700 XT names it too and still counts as a
    /// graphics card.
    /// </summary>
    [Theory]
    [InlineData("llvmpipe (LLVM 15.0.6, 256 bits)", "software rendering")]
    [InlineData("D3D12 (Microsoft Basic Render Driver)", "software rendering")]
    [InlineData("Mesa Intel(R) UHD Graphics 620 (KBL GT2)", "integrated graphics")]
    [InlineData("AMD Radeon RX Vega 8 Graphics", "integrated graphics")]
    [InlineData("AMD Radeon RX 6700 XT (navi22, LLVM 15.0.7)", "graphics card")]
    [InlineData("NVIDIA GeForce RTX 3060/PCIe/SSE2", "graphics card")]
    public void The_model_names_the_kind_of_graphics(string renderer, string kind) =>
        Assert.Equal($"Desktop ({kind})", DeviceModel.For(renderer));

    [Fact]
    public void Each_key_of_the_game_is_on_the_keyboard() =>
        Assert.All(Enum.GetValues<Key>().Except([Key.MiddleButton, Key.RightButton]), key => Assert.NotEmpty(InputReader.PhysicalKeysOf(key)));

    /// <summary>
    /// Both sides are sorted but keep duplicates, so a key bound twice makes the second list
    /// longer, and a forgotten one makes it shorter.
    /// </summary>
    [Fact]
    public void Each_key_on_the_keyboard_reaches_the_game_once() => Assert.Equal(
        Enum.GetValues<KeyboardKey>().Except([KeyboardKey.Null]).Order(), Enum.GetValues<Key>().SelectMany(InputReader.PhysicalKeysOf).Order());
}
