using Vantor.Interface.Kit;

namespace Vantor.App;

partial class MenuMain
{
    /// <summary>It looks like the loading screen, so that its one frame doesn't flash.</summary>
    public static readonly Template<MenuMain> Template = new("Menu", menu => menu.Object.Put(StartMain.NewBackground()));
}
