import { DAY, defineServerFeature, VETERAN } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { refreshPower } from "../core/player/power";
import { divorce, inCouple, isMarried, marry } from "../couple/couples";
import { residents } from "../social/people/people";
import { rivalOf, winsClash } from "./clash";

it("lets a fair share of the residents succeed who come for a player's goods", async () => {
  const server = await startTestServer();
  const veteran = server.login(VETERAN);
  const held: boolean[] = [];
  // He stands still, and they overtake him.
  for (let day = 0; day < 15; day += 3) {
    server.advance(3 * DAY);
    veteran.onServer((player) => {
      for (let raid = 0; raid < 100; raid++) {
        const rival = rivalOf(player);
        if (rival) held.push(winsClash(player, rival.progress.power));
      }
    });
  }
  const lost = held.filter((isHeld) => !isHeld).length / held.length;
  expect(lost).toBeGreaterThan(0.15);
  expect(lost).toBeLessThan(0.5);
});

it("has nobody rob his spouse", async () => {
  const veteran = (await startTestServer()).login(VETERAN);
  const hasCome = veteran.onServer((player) => {
    const comes = (id?: number) => Array.from({ length: 300 }, () => rivalOf(player)?.id).filter((each) => each === id);
    const rival = Array.from({ length: 300 }, () => rivalOf(player)).find((each) => each && !isMarried(each));
    if (!rival) return undefined;
    const before = comes(rival.id).length;
    if (isMarried(player)) divorce(player.world, inCouple(player));
    marry(player, rival, 1);
    return [before > 0, comes(rival.id).length > 0];
  });
  expect(hasCome).toEqual([true, false]);
});

it("spares whoever stands just below the weakest resident", async () => {
  let power = 0;
  const server = await startTestServer({ growth: defineServerFeature({ attributes: () => [{ attrcap: power }] }) });
  const ann = server.login("ann");
  server.advance(30 * DAY);
  power = 0.95 * server.inWorld((world) => Math.min(...residents(world).map(({ progress }) => progress.power)));
  ann.onServer(refreshPower);
  const lost = ann.onServer((player) =>
    Array.from({ length: 500 }, () => rivalOf(player)).filter(
      (rival) => rival && !winsClash(player, rival.progress.power),
    ),
  );
  expect(lost.length / 500).toBeLessThan(0.4);
});
