/*
 * Plays one camp of the gods' space from its first fights to the sweep of its last floor, then
 * collects the hourly output. Taps drive the client, while floors and tickets are read on the
 * server. One direct write to the server's floors shortens the climb.
 */
import { spaceCampsOf } from "@sandbox/server/pve/godsPlane/spaceCamps";
import { HOUR } from "@sandbox/server/runtime";
import { expect, type Game, journey } from "@tests/driver";
import { held } from "../support/steps";
import { closeRewards } from "./worldSteps";

const CAMP = 32_551;
const TICKET = 300133160;

const floors = (game: Game) => game.onServer((player) => spaceCampsOf(player).expeditionInfo.floors[CAMP]);

/**
 * Waits for the win window and closes it. Closing it also leads on to the next floor, which is why
 * two calls in a row finish two fights after a single tap on goBtn.
 */
async function finishFight(game: Game): Promise<void> {
  await game.until("FloorWinFrame > closeBtn", 120_000);
  await game.tap("FloorWinFrame > closeBtn");
  await game.advance(1000);
}

journey("a camp of the gods' space is fought, swept to its end, and puts out goods by the hour", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("OlympusFrame");
  await game.tap("temple2");
  await game.tap("camp2");
  await game.until("通关战神回廊后开启");
  await game.tap("camp1");
  await game.tap("CampFloorView > goBtn");
  await finishFight(game);
  await finishFight(game);
  expect(await floors(game)).toBe(2);
  await game.tap("退出");
  await game.tap("确定");
  await game.until("CampFloorView", 10_000);
  expect(await game.textOf("CampFloorView > proLab")).toBe("2/10");

  // Starting from nine cleared floors, a single sweep reaches the tenth and last. The reload then
  // makes the client fetch the changed count.
  await game.onServer((player) => Object.assign(spaceCampsOf(player).expeditionInfo.floors, { [CAMP]: 9 }));
  await game.reload();
  await game.openFrame("GodsSpaceExpeditionPlayFrame", CAMP);
  const tickets = await held(game, TICKET);
  await game.tap("CampFloorView > 碾压");
  await finishFight(game);
  expect([await floors(game), await held(game, TICKET)]).toEqual([10, tickets + 1]);
  expect(await game.sees("CampFloorView > doneImg")).toBe(true);

  await game.skip(5 * HOUR);
  await game.openFrame("GodsSpaceExpeditionCampFrame");
  await game.tap("outputBtn");
  await game.tap("GodsSpaceExpeditionOffPop > getBtn");
  await closeRewards(game);
  // Once the output is collected, the button gives way to a timer.
  expect(await game.sees("GodsSpaceExpeditionOffPop > getBtn")).toBe(false);
  expect(await game.sees("GodsSpaceExpeditionOffPop > timeTxt")).toBe(true);
  await game.tap("GodsSpaceExpeditionOffPop > closeBtn");
  await game.tap("camp2");
  await game.until("月神猎场");
});
