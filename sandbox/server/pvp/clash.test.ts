/*
 * Checks how robberies of a player's goods turn out against the residents of a running test world.
 * Since rivals are drawn by chance, each test draws many of them and judges shares or the whole
 * set, not a single clash. Time is moved forward on the server so that the residents grow.
 */
import { DAY, defineServerFeature, found, type Player, VETERAN } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { refreshPower } from "../core/player/power";
import { divorce, inCouple, isMarried, marry } from "../couple/couples";
import { residents } from "../social/people/people";
import type { Resident } from "../social/people/Resident";
import { rivalOf, winsClash } from "./clash";

const TRIES = 200;

/** Those who come for a player's goods at so many tries. */
const rivals = (player: Player): Resident[] => Array.from({ length: TRIES }, () => rivalOf(player) ?? []).flat();

it("lets a fair share of the residents succeed who come for a player's goods", async () => {
  const server = await startTestServer();
  const veteran = server.login(VETERAN);
  // Five rounds, after days 3, 6, 9, 12 and 15, with up to 200 rivals each, all go into one share.
  const held: boolean[] = [];
  // He stands still, and they overtake him.
  for (let day = 0; day < 15; day += 3) {
    server.advance(3 * DAY);
    veteran.onServer((player) => {
      held.push(...rivals(player).map(({ progress: { power } }) => winsClash(player, power)));
    });
  }
  const lost = held.filter((isHeld) => !isHeld).length / held.length;
  expect(lost).toBeGreaterThan(0.15);
  expect(lost).toBeLessThan(0.5);
});

it("has nobody rob his spouse", async () => {
  const veteran = (await startTestServer()).login(VETERAN);
  veteran.onServer((player) => {
    const spouse = found(
      rivals(player).find((rival) => !isMarried(rival)),
      "no match",
    );
    // A marriage the player already has is ended first, so that the chosen rival can become his
    // spouse.
    if (isMarried(player)) divorce(player.world, inCouple(player));
    marry(player, spouse, 1);
    expect(rivals(player).map(({ id }) => id)).not.toContain(spouse.id);
  });
});

it("spares whoever stands just below the weakest resident", async () => {
  let power = 0;
  // The function reads `power` at each call, so the value set further down takes effect once the
  // power is refreshed.
  const server = await startTestServer({ growth: defineServerFeature({ attributes: () => [{ attrcap: power }] }) });
  const ann = server.login("ann");
  server.advance(30 * DAY);
  power = 0.95 * server.inWorld((world) => Math.min(...residents(world).map(({ progress }) => progress.power)));
  ann.onServer(refreshPower);
  const lost = ann.onServer((player) => rivals(player).filter(({ progress: { power } }) => !winsClash(player, power)));
  // Divided by the tries and not by the rivals, so a try that brings nobody counts as spared: 60
  // losses in 200 tries make 0.3.
  expect(lost.length / TRIES).toBeLessThan(0.4);
});
