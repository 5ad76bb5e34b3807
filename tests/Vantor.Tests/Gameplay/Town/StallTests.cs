/*
 * Clicks on each stall at three heights from many places in the town and checks that the walk ends
 * in the right shop, which stays closed once it is left. The chosen quest is one at which all four
 * stalls are open.
 */
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Town.Plan;
using Vantor.Interface.Kit;

namespace Vantor.Tests.Gameplay.Town;

/// <summary>Clicks on the town's stalls, from wherever the hero stands.</summary>
public sealed class StallTests
{
    [Theory]
    [InlineData("Weapons", "Shop")]
    [InlineData("Books", "BookShop")]
    [InlineData("Bait", "BaitShop")]
    [InlineData("Pets", "PetShop")]
    public void A_click_anywhere_on_a_stall_opens_it_and_no_other_on_the_way(string stall, string screen)
    {
        using var town = TownVisit.At("Quest_Pell_010");
        Vector3 place = town.Container($"{stall} shop")!.Position;
        Vector3[] starts =
        [
            TownPlan.Instance.Start.Position, TownPlan.Instance.Jetty.Position,
            .. town.Game.World.FindAll<ShopCounter>().Select(counter => counter.Position),
        ];
        int visits = 0;
        foreach (Vector3 start in starts)
        {
            foreach (float height in (float[])[0.5f, 1.5f, 2.8f])
            {
                town.Avatar.SetPosition(start);
                town.Game.Run(seconds: 1);
                // A hero set down at a counter may already have a shop open, which would cover the
                // click.
                town.AnswerAll(Key.Escape);
                // Skips points that are outside the camera's view or covered by the interface.
                if (town.Game.Camera!.ToWindow(place + (Vector3.UnitY * height)) is not { } pixel
                    || town.Game.Pointer.ElementAt(pixel)?.Name != "Background")
                {
                    continue;
                }

                town.Game.ClickAt(pixel);
                town.Game.RunUntil(town.Shows<Popup>, atMost: 15);

                Assert.Equal(screen, town.Game.World.Find<Popup>()!.GetType().Name);
                town.Game.Run(seconds: 1);
                town.Game.Strike(Key.Escape);
                town.Game.Run(seconds: 1);
                Assert.False(town.Shows<Popup>(), "It has opened again by itself.");
                visits++;
            }
        }
        // At least three clicks must have gone through; otherwise skipping them all would pass the
        // test.
        Assert.InRange(visits, 3, starts.Length * 3);
    }
}
