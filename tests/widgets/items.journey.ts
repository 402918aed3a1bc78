/*
 * Checks how costs and yields of goods are shown, first on a gallery icon and then in an alert.
 * Both journeys log in as the veteran and use the same curio. The first changes the holdings by gm
 * commands between readings, so gifts and readings must keep their order.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { expect, type Game, journey } from "@tests/driver";
import { Color } from "@/core/utils/Color";

const FEATHER = SampleGoods.curio(5);

async function openItemGallery(game: Game): Promise<void> {
  await game.login("veteran");
  await game.evaluate(({ GalleryView, stage }) => void GalleryView.open(stage, { page: "itemIcons", overGame: true }));
  await game.until("costItem");
}

/**
 * An empty array comes back if the target isn't a TextField, so the comparison fails with a
 * readable difference.
 */
function costShown(game: Game) {
  return game.evaluate(({ find, TextField }) => {
    const count = find("costItem > numTxt");
    return count instanceof TextField ? [count.text, count.textColor] : [];
  });
}

journey("a cost icon turns from a red 3/5 to a green 5/5 as the goods arrive", async ({ game }) => {
  await openItemGallery(game);
  // The veteran starts with one: 1 + 2 gives 3/5, and the next gift 3 + 2 gives 5/5.
  await game.gm(`give ${FEATHER} 2`);
  expect(await costShown(game)).toEqual(["3/5", Color.D]);

  await game.gm(`give ${FEATHER} 2`);
  expect(await costShown(game)).toEqual(["5/5", Color.x4eff28]);
  expect((await game.texts("holdings")).at(-1)).toBe("5");
});

journey("the alert with goods shows what is spent and what it yields, and confirms", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ Alert, App }, id) => {
    const confirm = () => App.msgtip.show("已分解");
    Alert.showFn("分解吗？", {
      cost: { id, count: 1 },
      goods: [
        { id, count: 7 },
        { id, count: 250_000 },
      ],
      confirm,
    });
  }, FEATHER);
  await game.until("goodsGroup");
  // The cost comes first, then the yields; 250,000 is shortened to 25 times 万, ten thousand.
  expect(await game.texts("goodsGroup")).toEqual(["1", "7", "25万"]);
  await game.tap("yesBtn");
  await game.until("已分解");
});
