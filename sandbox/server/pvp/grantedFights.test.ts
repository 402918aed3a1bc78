/*
 * Runs the modes whose fights the server grants before they are played through the same two
 * scenarios on a test server. The table supplies what differs between them: the fight's map, the
 * requests that ask for a fight, and a way to read how many are left. The first scenario compares
 * that number before and after a lost link or a crash, and the second looks at the goods pushed to
 * a player who walks out. Each entry has to ask for its fight by itself, as the scenarios only
 * enter and leave the map.
 */
import { found, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { StaticData } from "@/core/config/StaticData";
import { GoodsPush, GoodsReason } from "@/core/goods/protocol";
import { FairyPvpOp, WanderingPush, WanderingRequest } from "@/fairy/wandering/protocol";
import { ShadowOp, ShadowRequest } from "@/pve/darkShadow/areas/protocol";
import { ArenaRequest } from "@/pvp/arena/protocol";
import { CrossArenaRequest, CrossOp } from "@/pvp/crossArena/protocol";
import { DanOp, DanRequest } from "@/pvp/danBattle/protocol";
import { Hall, HallRequest } from "@/pvp/warGodHall/protocol";
import { MapRequest } from "@/world/map/protocol";
import { shadows } from "../pve/darkShadow/shadow";
import { arenaInfoOf } from "./arena";
import { crossInfoOf } from "./crossArena/crossArena";
import { danInfoOf } from "./danBattle";
import { hallStateOf } from "./warGodHall/warGodHall";

interface Mode {
  map(): number;
  challenge(client: TestClient, wait: (time: number) => void): void;
  /** The fights left, or where a rest follows whether there is none. */
  left(client: TestClient): number;
}

/**
 * The keys show up in the titles of the tests, and the second scenario picks its modes by them.
 */
const MODES: Record<string, Mode> = {
  wandering: {
    map: () => StaticData.FAIRY_MAP_ID,
    challenge: (client) =>
      client.send(WanderingRequest.act, FairyPvpOp.Ask).send(WanderingRequest.act, FairyPvpOp.Challenge, 0),
    // Read from the last push to the client and not from the server's state, so it is 0 until one
    // has come.
    left: (client) => client.last(WanderingPush.info)?.count ?? 0,
  },
  arena: {
    map: () => StaticData.ARENA_MAP_ID,
    challenge: (client) => client.send(ArenaRequest.challenge, 0),
    left: (client) => client.onServer(arenaInfoOf).count,
  },
  "dan battle": {
    map: () => StaticData.DAN_BATTLE,
    challenge(client) {
      const { rank = 0, uid = 0 } = client.onServer(danInfoOf).rfs.rp_1 ?? {};
      client.send(DanRequest.act, DanOp.Challenge, rank, uid);
    },
    left: (client) => client.onServer(danInfoOf).count,
  },
  "cross arena": {
    map: () => StaticData.CROSS_ARENA_MAP,
    challenge(client, wait) {
      client.send(CrossArenaRequest.act, CrossOp.Search, 0);
      // The search gets five seconds before it is confirmed. For this the challenges are handed a
      // way to move the server's clock.
      wait(5 * SECOND);
      client.send(CrossArenaRequest.act, CrossOp.Confirm, 0);
    },
    left: (client) => client.onServer(crossInfoOf).count,
  },
  "war god's hall": {
    map: () => StaticData.ZHAN_SHEN,
    challenge(client) {
      // Index 2 goes with the 3 in the request below, so the two have to change together.
      const holder = client.onServer(hallStateOf).seats[Hall.Own][2]?.[0]?.uid ?? 0;
      client.send(HallRequest.challenge, Hall.Own, 3, holder);
    },
    // Turns "no rest" into 1 and a rest into 0, so that "one fight fewer" means the same here as
    // for a mode that counts.
    left: (client) => Number(client.onServer(hallStateOf).records[Hall.Own].btcd === 0),
  },
  "dark shadow's king": {
    map: () => StaticData.DARKSHADOW_KING_MAPID,
    challenge(client) {
      client.onServer((player) => Object.assign(shadows.of(player), { io: 1 }));
      client.send(ShadowRequest.act, ShadowOp.AskForKing).send(ShadowRequest.act, ShadowOp.Challenge);
    },
    left: (client) => Number(client.onServer(shadows.of).ct === 0),
  },
};

it.each(Object.entries(MODES))(
  "gives back a fight that a lost link has kept from beginning or a killed server has ended and, once a day, one that a lost link has cut short: %s",
  async (_, mode) => {
    const server = await startTestServer();
    server.login("ann").gm("unlock");
    // Read before the first challenge. All later numbers are measured against it.
    const all = mode.left(server.login("ann"));
    // Without isThere the fight is granted, but its map is never entered.
    const challenge = (isThere = true) => {
      const client = server.login("ann");
      mode.challenge(client, (time) => server.advance(time));
      return isThere ? client.send(MapRequest.enter, mode.map()) : client;
    };
    // The number is read after a new login, since a grant that is still open may be called off
    // only then. The minute also outlasts the two seconds for which a grant counts as being on the
    // way.
    const loseLink = (isThere: boolean) => {
      challenge(isThere).logout();
      server.advance(MINUTE);
      return mode.left(server.login("ann"));
    };
    // The order matters: the first link is lost before the map is entered and uses up no pardon,
    // the second is lost in the fight and spends the one of the day.
    expect([loseLink(false), loseLink(true)]).toEqual([all, all]);
    challenge();
    // The pardon is spent by now, so this shows that a crash gives the fight back without it. The
    // next lost link then costs one.
    await server.crash(MINUTE);
    expect(mode.left(server.login("ann"))).toBe(all);
    expect(loseLink(true)).toBe(all - 1);
  },
);

it("tells whoever leaves a fight what its loser gets, as he sees no result", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("unlock");
  for (const name of ["wandering", "arena", "cross arena", "dark shadow's king"]) {
    // Both can be taken off their object because no entry of the table uses "this".
    const { map, challenge } = found(MODES[name], name);
    challenge(ann, (time) => server.advance(time));
    // Leaves without reporting a result. The link holds, so this counts as a loss and not as a
    // fight to be called off.
    ann.send(MapRequest.enter, map()).send(MapRequest.exit);
    const { reason, goods = [] } = ann.last(GoodsPush.gained) ?? {};
    expect([reason, goods.length > 0], name).toEqual([GoodsReason.Reward, true]);
  }
});
