/*
 * Plays the palace's growth features through the client's own buttons as the veteran, then
 * compares the outcome with the server's records. The first two journeys reload before reading
 * those records, so that what they compare has outlived the page that caused it. The companion's
 * power is worked out in three places that have to agree. The last journey looks at the same page
 * before and after the feeding, so the feeding alone explains the difference.
 */
import { godwares } from "@sandbox/server/pvp/skyPalace/godwares";
import { pyxOf } from "@sandbox/server/pvp/skyPalace/pyx";
import { recordOf } from "@sandbox/server/social/chat/shownPiece";
import { expect, journey } from "@tests/driver";
import { tapGrouped } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { Seat, WarTab } from "@/pvp/skyPalace/palace";
import { SkgmType } from "@/shikigami/model/protocol";

journey("a player raises the parts of a pyx, activates it and learns its skill", async ({ game }) => {
  await game.login("veteran");
  await tapGrouped(game, "group_social", "lingxiao_bottom");
  await game.tap("pyxBtn");
  // The three steps build on each other: the parts are raised, then the pyx is activated, then its
  // skill is learnt. The waits let one step settle before the next tap.
  await game.tap("LingXiaoPyxView > autoBtn");
  await game.advance(1500);
  await game.tap("LingXiaoPyxView > upBtn");
  await game.advance(1500);
  await game.tap("LingXiaoPyxSkillItem[0]");
  await game.tap("upStepBtn");
  await game.advance(500);
  await game.reload();
  const { suits, parts, skills } = await game.onServer((player) => pyxOf(player).record);
  // With toEqual a fifth part, a second suit or a second skill would fail as well, not just a
  // wrong level.
  expect({ suits, parts, skills }).toEqual({ suits: { 1: 1 }, parts: { 1: 1, 2: 1, 3: 1, 4: 1 }, skills: { 1: 1 } });
});

journey("a player feeds godware, which brings a companion and a talisman to wear", async ({ game }) => {
  await game.login("veteran");
  await tapGrouped(game, "group_social", "lingxiao_bottom");
  await game.tap("building_1");
  await game.tap("godware_1");
  await game.tap("LxGodwareView > donateBtn");
  // The count on the page has to show the first donation before the journey moves on to another
  // seat's godware.
  await game.until("30/90");
  await game.openFrame(UIConst.LINGXIAO_WAR, WarTab.Godware);
  await game.tap("LxGodwareView > donateBtn");
  await game.advance(500);
  // The show of the new talisman would have to be watched first.
  await game.reload();
  await game.openFrame(UIConst.LINGXIAO_WAR, WarTab.Godware);
  await game.tap("LxGodwareView > useBtn");
  await game.until("更换成功");
  await game.reload();
  const records = await game.onServer((player) => godwares.of(player));
  // Both seats must have reached the same grade and exp, one donation each. toMatchObject leaves
  // the other fields of the records open.
  expect(records).toMatchObject({ [Seat.Emperor]: { grade: 3, exp: 120 }, [Seat.War]: { grade: 3, exp: 120 } });
  const looks = await game.evaluate(({ App }) => [App.shikigami.getStarByType(16), App.tailsman.getCurrIll()]);
  expect(looks).toEqual([1, 5]);
  // One pair of type and id serves all three calculations below, so they cannot drift to different
  // companions.
  const companion = { mt: SkgmType.Card, st: 16 };
  const worth = await game.evaluate(({ App }, { mt, st }) => App.tool.getTotalCap(mt, st), companion);
  expect(await game.onServer((player) => recordOf(player, companion).cap)).toBe(worth);
  // If the page has no row for the companion, the missing value comes back and fails the
  // comparison below, instead of an exception in the page.
  const onItsPage = await game.evaluate(({ App, rowOf }, { mt, st }) => {
    const card = rowOf(mt, st);
    return card && App.shikigami.getCardCap(card);
  }, companion);
  expect(onItsPage).toBe(worth);
});

journey("the phantom god of a godware joins the others once the godware has been fed", async ({ game }) => {
  await game.login("veteran");
  const openCards = () => game.openFrame(UIConst.PHANTOM_XIAN, 1);
  await openCards();
  // The tab's absence is settled first; otherwise the later tap on it would prove nothing about
  // the godware.
  expect(await game.sees("toggleBtnList > 天宫")).toBe(false);
  await game.openFrame("LingXiaoTeamFrame");
  await game.tap("godware_6");
  await game.tap("LxGodwareView > donateBtn");
  await game.advance(500);
  await game.reload();
  await openCards();
  await game.tap("toggleBtnList > 天宫");
  expect(await game.sees("cardList > 御天帝君")).toBe(true);
});
