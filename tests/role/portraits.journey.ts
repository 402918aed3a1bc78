/*
 * Drives the head portraits through the real client and checks the outcome against the grades,
 * goods and current head that are stored. The journeys reach the heads from the settings, the bag,
 * the role frame and a chat line. Each starts with a login that either seeds exact amounts of
 * goods or uses the veteran account. An activation brings up a show that covers the page, so it is
 * closed before the next tap.
 */
import { DIVINE_IRON } from "@sandbox/content/items/recipeIds";
import { countOf } from "@sandbox/server/core/goods/inventory";
import { portraits } from "@sandbox/server/role/portraits";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { receive } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { PortraitPart } from "@/role/personalize/protocol";
import { dismissShows } from "../advance/cardSteps";
import { closeActivationShow } from "../items/tipSteps";

/**
 * sonType is both the index into the stored head grades and the value the client keeps as
 * currentHead, while token is the id of the item that is granted and spent.
 */
const PANDA = { sonType: 3, token: 500530903 };
const QILIN_TOKEN = 500530916;
const BOUND_HEAD = 20;

/**
 * Reads the grade from the server's own record, so a label that changed in the client alone would
 * not pass.
 */
const gradeOf = (game: Game, head: number) => game.onServer((player) => portraits.of(player)[PortraitPart.Head][head]);

journey("a head is activated, raised and used from the settings", async ({ game }) => {
  // One token goes into each grade, so two pay for the activation and one raise, which gives the
  // grade 2 checked below.
  await game.login("ann", { seed: (player) => player.runGmCommand(`give ${PANDA.token} 2`) });
  await game.openFrame(UIConst.GAMESET);
  await game.tap("GameSetFrame > headBtn");
  await game.tap("激活");
  await closeActivationShow(game, "竹林隐士");
  await game.tap("升级");
  await game.tap("useBtn");
  expect(await gradeOf(game, PANDA.sonType)).toBe(2);

  // After the reload, the level and the head in use have to come from stored data.
  await game.reload();
  await game.tap("roleBtn");
  await game.tap("RoleFrame > headBtn");
  await game.until("竹林隐士 Lv.2");
  expect(await game.evaluate(({ App }) => App.playerVo.currentHead)).toBe(PANDA.sonType);
});

journey("tokens used from the bag present the new head, and those beyond its top grade are kept", async ({ game }) => {
  // Seven tokens are two more than the top grade 5 takes, so 7 - 5 = 2 must stay in the bag.
  await game.login("ann", { seed: (player) => player.runGmCommand(`give ${PANDA.token} 7`) });
  await game.tap("bagBtn");
  await game.tap("BagItemView[0]");
  await game.tap("AppellGoodsTips > sellBtn");
  await closeActivationShow(game, "竹林隐士");

  // The second use ends in the message about the top grade and, unlike the first, opens no show.
  await game.tap("BagItemView[0]");
  await game.tap("AppellGoodsTips > sellBtn");
  await game.until("已达最高等级");
  expect(await game.sees("CardAndSkillActivityFarme")).toBe(false);
  expect(await gradeOf(game, PANDA.sonType)).toBe(5);
  expect(await game.onServer((player) => countOf(player, PANDA.token))).toBe(2);
});

journey("a bound head wants its companion, and twice the price once it is owned", async ({ game }) => {
  // The activation costs 5 and the later raise 10, so 16 leaves 1 over and shows that both prices
  // were charged in full.
  await game.login("ann", { seed: (player) => player.runGmCommand(`give ${DIVINE_IRON} 16`) });
  await game.tap("roleBtn");
  await game.tap("RoleFrame > headBtn");
  await game.tap("珍藏");
  await game.tap("小焰之约");
  await game.tap("raiseBtn");
  // Without the companion, the tap must not get as far as the question about the price.
  expect(await game.sees("yesBtn")).toBe(false);

  await game.gm("shikigami 1");
  await dismissShows(game);
  await game.tap("兑换 ×5");
  await game.tap("yesBtn");
  await closeActivationShow(game, "小焰之约");
  // The question starts out set not to be asked again.
  await game.tap("兑换 ×10");
  expect(await gradeOf(game, BOUND_HEAD)).toBe(2);
  expect(await game.onServer((player) => countOf(player, DIVINE_IRON))).toBe(1);
});

journey("a bound head shown in the chat leads to the heads", async ({ game }) => {
  await game.login("veteran");
  await receive(game, DIVINE_IRON, 5);
  await game.tap("roleBtn");
  // The order matters, since each target is brought up by the tap before it.
  for (const target of ["RoleFrame > headBtn", "珍藏", "小焰之约", "兑换 ×5", "yesBtn"]) await game.tap(target);
  await closeActivationShow(game, "小焰之约");
  await game.tap("showBtn");
  await game.tap("BaseAlert > yesBtn");
  await game.until("已展示到聊天频道");
  await game.openFrame(UIConst.CHAT);
  await game.tap(/我换上了【小焰之约】/);
  await game.until("HeadImgView");
});

journey("a secret head is presented when its token falls, and listed from then on", async ({ game }) => {
  // The role frame is closed between the two calls, so the second one opens the heads afresh.
  const openHeads = async () => {
    await game.openFrame(UIConst.ROLE);
    await game.tap("RoleFrame > headBtn");
  };
  await game.login("veteran");
  await openHeads();
  expect(await game.sees("奇遇")).toBe(false);
  await game.tap("RoleFrame > closeBtn");

  await receive(game, QILIN_TOKEN);
  await game.until("踏雪麒麟");
  await dismissShows(game);
  await openHeads();
  await game.tap("奇遇");
  await game.until("激活");
});
