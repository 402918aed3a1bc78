/*
 * Plays the eight trigger events of the road one after another and checks that each stays
 * finished. A table maps the popup of each event to the steps that finish it, and the journey
 * walks the table, opening the first row each time. After each event the server's count of
 * finished ones must have risen by one, so the order of the table has to match the order on the
 * road.
 */
import { profileOf } from "@sandbox/server/core/player/profile";
import { triggerEvents } from "@sandbox/server/pve/events";
import { MINUTE } from "@sandbox/server/runtime";
import { expect, type Game, journey } from "@tests/driver";
import { closeRewards } from "./worldSteps";

/**
 * An event with state 0 counts as finished.
 */
const finishedEvents = (game: Game) =>
  game.onServer((player) => Object.values(triggerEvents.of(player)).filter(({ state }) => state === 0).length);

async function claim(game: Game): Promise<void> {
  await game.tap("allrightBtn");
  await closeRewards(game);
}

/** In the order of the road. */
const ENCOUNTERS: Record<string, (game: Game) => Promise<void>> = {
  async AnswerEventPop(game) {
    // Kept from before the answer, since a wrong one must leave the points as they were.
    const { point } = await game.onServer((player) => ({ ...profileOf(player) }));
    await game.tap("AnswerEventItem[1]");
    await game.until(/可惜答错了/);
    await closeRewards(game, "AnswerDelayPop");
    expect(await game.onServer((player) => profileOf(player).point)).toBe(point);
  },
  async OnceLotteryEventPop(game) {
    // The cards have to be dealt before one can be tapped.
    await game.advance(1200);
    await game.tap("OnceLotteryEventItem[1]");
    await game.advance(1000);
    expect(await game.count("getedImg")).toBe(1);
  },
  async CountDownBoxEventPop(game) {
    await game.tap("countdownBtn");
    // Jumps over the countdown, after which the button to claim appears.
    await game.skip(6 * MINUTE);
    await game.until("CountDownBoxEventPop > 领取");
    await claim(game);
  },
  GoldGiftEvent: claim,
  CondGetEventPop: claim,
  async FlopLotteryEventPop(game) {
    await game.advance(1200);
    await game.tap("FlopLotteryEventItem[2]");
    await game.advance(1000);
    expect(await game.count("FlopLotteryEventPop > goodsView")).toBe(4);
    // This popup doesn't go by itself after the draw, and the journey waits for it to be gone.
    await game.tap("FlopLotteryEventPop > closeBtn");
  },
  SingleTowerBossEvent: claim,
  async TaskStoryEventPop(game) {
    await game.tap("allrightBtn");
    // It comes last in the table, so its end is reached when the finished events number eight, as
    // many as the table has entries. The task is played out in the world, hence the long limit.
    await game.until(async () => (await finishedEvents(game)) === Object.keys(ENCOUNTERS).length, 90_000);
  },
};

journey("each kind of trigger event opens and can be finished, for good", async ({ game }) => {
  await game.login("veteran");
  await game.tap("world");
  await game.tap("eventBtn");
  for (const [index, [pop, play]] of Object.entries(ENCOUNTERS).entries()) {
    // Row 0 serves for each round because a finished event leaves the list and the next one moves
    // up.
    await game.tap("RoadEventItem[0] > goBtn");
    await game.until(pop);
    await play(game);
    await game.until(async () => !(await game.sees(pop)));
    expect(await finishedEvents(game), pop).toBe(index + 1);
  }

  await game.reload();
  // What was finished must not come back with a fresh login, so a single event is left.
  expect(await game.evaluate(({ App }) => App.triggevt.roadEvents.length)).toBe(1);
  // The last one wants goods that the player lacks, and leads to where they are found.
  await game.tap("world");
  await game.tap("eventBtn");
  await game.tap("RoadEventItem[0] > goBtn");
  await game.tap("GoldGiftEvent > allrightBtn");
  await game.until("OutputAlert");
});
