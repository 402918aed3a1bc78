/*
 * Follows one kind of equipment from the hunt to the guild's depot, with its id carried along in
 * `found`. The first login hunts until a piece drops; the second, without the hunt, wears it and
 * tries a piece one tier higher, which is refused. Last, a guild is founded and a piece is
 * donated, which must still be there after a reload.
 */
import { equipmentId } from "@sandbox/content/core/goods/sampleGoods";
import { stacksIn } from "@sandbox/server/core/goods/stacks";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { foundGuild } from "@tests/guild/guildSteps";
import { receive } from "@tests/support/steps";
import { BagType } from "@/core/goods/BagType";
import { gradeOf } from "@/core/goods/goodsKinds";
import { UIConst } from "@/core/ui/UIConst";

/** The tier of the second stage of rebirth, and a piece of the third. */
const TIER = 5;
const TOO_EARLY = equipmentId(2005, 3, TIER + 1);
const HUNT_MS = 180_000;

const piecesIn = (game: Game, bag: number) => game.onServer((player) => stacksIn(player, bag).map(({ tid }) => tid));

async function openDepot(game: Game): Promise<void> {
  await game.openFrame(UIConst.FAMILYDEPOT);
  await game.tap("selectChoseBtn");
}

journey("a reborn player finds gear of his rebirth, wears it, and shares it in the depot", async ({ game }) => {
  await game.login("ann", {
    hangup: true,
    seed(player) {
      for (const order of ["chapter 28", "level 70", "rebirth 4 2"]) player.runGmCommand(order);
    },
  });
  // The time of the first drop is not fixed, so this waits for it, for at most three minutes of
  // 60,000 ms each.
  await game.until(async () => (await piecesIn(game, BagType.Equipment)).length > 0, HUNT_MS);
  const [found = 0] = await piecesIn(game, BagType.Equipment);
  expect(gradeOf(found)).toBe(TIER);

  await game.login("ann");
  await receive(game, TOO_EARLY);
  await game.tap("roleBtn");
  // This button wears what fits in one go, and has to pass over the piece that comes too early.
  await game.tap("wearBtn");
  expect(await piecesIn(game, BagType.WornEquipment)).toContain(found);
  expect(await piecesIn(game, BagType.WornEquipment)).not.toContain(TOO_EARLY);
  expect(await game.sees("RoleEquipView > 2转")).toBe(true);
  await game.tap("RoleFrame > closeBtn");
  await game.tap("bagBtn");
  await game.tap("BagItemView > 3转");
  await game.tap("EquipTips > wearBtn");
  await game.until("转生境界不足");
  await game.tap("EquipTips > closeBtn");
  await game.tap("BagFrame > closeBtn");

  await foundGuild(game);
  // The first piece is being worn by now, so another of the same id is needed to donate.
  await receive(game, found);
  await openDepot(game);
  // The depot may hold such pieces already, so the later check is for one more than this count.
  const shared = await game.count("FDepotBagItem > 2转");
  await game.tap("donateBtn");
  await game.tap("FDepotDonateItem > 2转");
  await game.tap("FDepotDonatePop > okBtn");

  await game.reload();
  await openDepot(game);
  expect(await game.count("FDepotBagItem > 2转")).toBe(shared + 1);
});
