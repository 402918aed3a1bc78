/*
 * Delays the server's pushes and checks how the interface bears the wait. The first journey taps
 * twice during one delay and expects one request and a sign of waiting. The second opens frames
 * whose lists are still on their way and expects no claim that they are empty.
 */
import { expect, type Game, journey } from "@tests/driver";
import { UIConst } from "@/core/ui/UIConst";
import { DailyTab } from "@/guide/daily/protocol";
import { ForgingRequest } from "@/items/forging/protocol";
import { CampTab } from "@/pve/camps/protocol";
import { RankType } from "@/social/ranks/RankType";

const LINE_MS = 2500;
/** Until a player who sees nothing happen taps again. */
const PATIENCE_MS = 1000;

/**
 * A sign that is present but fully transparent does not count.
 */
const hasSign = (game: Game) => game.evaluate(({ findAll }) => findAll("waitSign").some(({ alpha }) => alpha > 0));

journey("an impatient player on a slow line pays once, and sees that he waits", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.FORGING);
  await game.advance(PATIENCE_MS);
  await game.delayPushes(LINE_MS);
  await game.tap("btn_1");
  expect(await hasSign(game)).toBe(false);
  await game.advance(PATIENCE_MS);
  expect(await hasSign(game)).toBe(true);
  // The first answer is still 1500 ms away, so this tap must send nothing.
  await game.tap("btn_1");
  await game.advance(LINE_MS);
  expect(await hasSign(game)).toBe(false);
  expect(await game.requests(ForgingRequest.strengthen)).toHaveLength(1);

  // Once the answer is in, the button works again and a second request goes out.
  await game.tap("btn_1");
  expect(await game.requests(ForgingRequest.strengthen)).toHaveLength(2);
});

journey("nothing is called missing before a slow line has told", async ({ game }) => {
  await game.login("veteran");
  await game.delayPushes(LINE_MS);
  // Each way in is paired with the text that would deny content too early.
  const denials: [open: () => Promise<unknown>, denial: RegExp][] = [
    [() => game.openFrame("WorldFrame").then(() => game.tap("WorldView > rankBtn")), /虚位以待/],
    [() => game.openFrame(UIConst.TASK, DailyTab.GloryDeeds), /全服0人/],
    [() => game.openFrame(UIConst.NEW_CP_WALL), /有0则/],
    [() => game.openFrame(UIConst.CAMPAIGN, CampTab.FallFairy).then(() => game.tap("teamBtn")), /还没有队伍/],
    [() => game.openFrame(UIConst.FAIRY_ROAD), /我的排名：./],
    [() => game.openFrame("WorldRankFrame", RankType.YAOCHI_1, [RankType.YAOCHI_1]), /虚位以待|未上榜/],
  ];
  for (const [open, denial] of denials) {
    await open();
    // At 1000 ms of a 2500 ms delay this frame's answer cannot have come.
    await game.advance(PATIENCE_MS);
    expect((await game.texts()).filter((text) => denial.test(text))).toEqual([]);
  }
  // With the answer in, the last frame may say so, which shows that the denial was merely held
  // back.
  await game.until("未上榜");
});
