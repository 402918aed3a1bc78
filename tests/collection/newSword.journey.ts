/*
 * Follows a sword from its parts to its first strike, and then a bond between three swords. The
 * first journey works through taps and checks grades, experience and requests on the way, each
 * step needing the one before: parts, forging, tempering, a place in the fight. The second writes
 * the swords straight into the server's state, since there the bond is what matters.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { swordsOf } from "@sandbox/server/collection/newSwords";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { skillOfSword } from "@/collection/newSword/NewSwordState";
import { NewSwordRequest, SwordType } from "@/collection/newSword/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { dismissShows } from "../advance/cardSteps";
import { expect, journey } from "../driver";
import { openTip } from "../items/tipSteps";

const SKILL_WAIT_MS = 30_000;
const HELD_MS = 1500;

journey("a sword is forged from its parts, tempered, placed, and strikes", async ({ game }) => {
  await game.login("veteran", { hangup: true });
  // The first row of the table decides which sword is followed throughout; 0 covers an empty
  // table.
  const sword = await game.onServer(() => rowsOf(SwordType.Star)[0]?.sonType ?? 0);
  await game.openFrame(UIConst.NEW_SWORD);
  // The four parts are raised one by one, and each popup is closed before the next part is tapped.
  for (const place of [0, 1, 2, 3]) {
    await game.tap(`NewSwordStarItem[${place}]`);
    await game.tap("upStepBtn");
    await game.tap("NSStarPartPopUI > closeBtn");
  }
  // Nobody holds the sword itself, so its tip leads here instead of promising to activate it.
  await game.tap("NewSwordFrame > closeBtn");
  await openTip(game, itemOf(SwordType.Star, sword), false);
  await game.tap("GoodsCardTipsFrame > 前往");
  await game.tap("NewSwordStarView > upBtn");
  await game.advance(1500);
  await dismissShows(game);
  expect(await game.onServer((player) => swordsOf(player).getStarGrade(sword))).toBe(1);

  // A tap takes the sword to its next grade; a rest on the item feeds it on, and is sent as one.
  await game.tap("TabRow > 淬炼");
  await game.tap("SwordFoodItem[0]");
  await game.advance(1500);
  expect(await game.textOf("gradeLab")).toBe("1级");
  const before = await game.onServer((player) => swordsOf(player).getTotalExp(sword));
  // Counted before the hold, so the one request added after it can be told from those of the
  // earlier tap.
  const feeds = (await game.requests(NewSwordRequest.upGrade)).length;
  // Held for 1500 ms, the item feeds repeatedly, yet a single request must carry more than 500
  // experience.
  await game.press("SwordFoodItem[1]", HELD_MS);
  await game.advance(500);
  expect(await game.requests(NewSwordRequest.upGrade)).toHaveLength(feeds + 1);
  expect(await game.onServer((player) => swordsOf(player).getTotalExp(sword))).toBeGreaterThan(before + 500);

  await game.tap("TabRow > 御剑");
  await game.tap("NewSwordFightItem[0]");
  await game.tap("NewSwordFightCardItem[0]");
  await game.advance(1000);
  await game.tap("NewSwordFrame > closeBtn");
  const skill = await game.onServer(() => skillOfSword(sword)?.id ?? 0);
  // Watching starts before the clock moves on, or strikes in the 30 seconds that follow would go
  // uncounted.
  await game.evaluate(({ skillHits }) => skillHits.watch());
  await game.advance(SKILL_WAIT_MS);
  expect(await game.evaluate(({ skillHits }, id) => skillHits.damageOf(id), skill)).toBeGreaterThan(0);

  // After the reload the client has to learn the placed sword from the server again.
  await game.reload();
  expect(await game.evaluate(({ App }) => App.ns.getAllFightSub())).toEqual([sword]);
});

journey("three swords are lit up for a bond among the blades", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => {
    const { starInfo } = swordsOf(player);
    // Grade 1 for the first three swords of the table; the client hears of it through the reload.
    for (const { sonType } of rowsOf(SwordType.Star).slice(0, 3)) starInfo.sword[sonType] = 1;
  });
  await game.reload();
  await game.openFrame(UIConst.NEW_SWORD);
  await game.tap("fetterBtn");
  await game.tap("三剑镇世");
  for (const place of [0, 1, 2]) {
    await game.tap(`BaseShowItem[${place}]`);
    await game.advance(800);
  }
  await game.tap("activeBtn");
  await game.advance(1000);
  // The bond is looked up by the name that was tapped, so its number need not be written down
  // here.
  const fetter = await game.onServer(() => rowsOf(200).find(({ name }) => name === "三剑镇世")?.sonType ?? 0);
  expect(await game.evaluate(({ App }, son) => App.blade.getFetterGrade(son), fetter)).toBe(1);
});
