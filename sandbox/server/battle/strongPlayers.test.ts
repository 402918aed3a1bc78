/*
 * Measures how the life of foes grows with the player's power. Each case starts a new server for
 * each of three powers, opens the way to one fight, enters it and compares the foes' summed life,
 * divided by the power, with the same ratio at 400,000.
 */
import { defineServerFeature, type Player } from "@sandbox/server/runtime";
import { loadFeatures } from "@sandbox/server/runtime/loadFeatures";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { StaticData } from "@/core/config/StaticData";
import { sumOf } from "@/core/utils/lists";
import { PvpOp, PvpRequest } from "@/couple/pvp/protocol";
import { MapRequest } from "@/world/map/protocol";
import { inCouple, marry } from "../couple/couples";
import { runs } from "../couple/pvp/runs";
import { wandering } from "../fairy/wandering/info";
import { fightOf } from "./bossRoom/Room";

/**
 * The map ids are functions, so they are read when a case runs and not when this table is built.
 */
const FOES: readonly [name: string, mapId: () => number, letIn: (player: Player) => object][] = [
  [
    "the wanderers' demon",
    () => StaticData.WANDERING_DEMON_MAP,
    (player) => Object.assign(wandering.of(player), { demon: 1 }),
  ],
  [
    "another couple",
    () => StaticData.CP_PVP_MAP,
    (player) => Object.assign(runs.of(player.world, inCouple(player)), { life: 1 }),
  ],
];

it.each(FOES)("lets %s resist a strong player as much as a middling one", async (_name, mapId, letIn) => {
  const lifeBesidePower = async (power: number) => {
    const growth = defineServerFeature({ attributes: () => [{ attrcap: power }] });
    const server = await startTestServer({ ...(await loadFeatures()), growth });
    const [ann, bob] = [server.login("ann"), server.login("bob")];
    for (const client of [ann, bob]) client.gm("unlock");
    ann.onServer((player) => {
      marry(player, player.world.player(bob.id), 1);
      letIn(player);
    });
    ann.attempt(PvpRequest.act, PvpOp.Fight, 0);
    ann.send(MapRequest.enter, mapId());
    // Without a fight the sum is 0, and the ratio then fails the bounds below.
    return ann.onServer((player) => sumOf(fightOf(player)?.room.bosses ?? [], ({ attr }) => attr.hp)) / power;
  };
  const middling = await lifeBesidePower(400_000);
  // At 8,000,000, twenty times the middling power, the foes must have between 16 and 25 times the
  // life.
  for (const power of [2_000_000, 8_000_000]) {
    const strong = (await lifeBesidePower(power)) / middling;
    expect(strong).toBeGreaterThan(0.8);
    expect(strong).toBeLessThan(1.25);
  }
});
