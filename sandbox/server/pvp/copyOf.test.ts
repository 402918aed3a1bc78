/*
 * Raises one player's power far beyond everyone else's and then challenges somebody in six modes
 * in turn, collecting the copy that each mode sends. One server and one login serve all of them,
 * so the modes run one after another in the order of the object's properties. The life of each
 * copy is then compared with the player's own, and all must come to the same share.
 */
import { defineServerFeature, HOUR, SECOND } from "@sandbox/server/runtime";
import { loadFeatures } from "@sandbox/server/runtime/loadFeatures";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { StaticData } from "@/core/config/StaticData";
import { FairyPvpOp, WanderingPush, WanderingRequest } from "@/fairy/wandering/protocol";
import { ArenaPush, ArenaRequest } from "@/pvp/arena/protocol";
import { CrossArenaRequest, CrossOp } from "@/pvp/crossArena/protocol";
import { DanOp, DanPush, DanRequest } from "@/pvp/danBattle/protocol";
import { Seat } from "@/pvp/skyPalace/palace";
import { SeatPush, SeatRequest } from "@/pvp/skyPalace/seats/protocol";
import { THRONE_TOKEN, THRONE_VIP } from "@/pvp/skyPalace/seats/rules";
import { Hall, HallPush, HallRequest } from "@/pvp/warGodHall/protocol";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { attributesOf } from "../core/player/power";
import { updateProfile } from "../core/player/profile";
import { danInfoOf } from "./danBattle";
import { hallStateOf } from "./warGodHall/warGodHall";

it("lets nobody who is far weaker fight as the player's equal, whatever the mode", async () => {
  // With a billion added to the player's power, the ratio in fairPower falls under its floor,
  // which is what the test is after.
  const growth = defineServerFeature({ attributes: () => [{ attrcap: 1e9 }] });
  const server = await startTestServer({ ...(await loadFeatures()), growth });
  const ann = server.login("ann");
  ann.gm("unlock");
  ann.gm(`give ${THRONE_TOKEN} 1`);
  ann.onServer((player) => updateProfile(player, { svip: THRONE_VIP }));
  const seats = () => ann.send(SeatRequest.refresh, 0).last(SeatPush.seats);
  const challengeSeat = (seat: Seat) => {
    // A seat opens by the clock, so the hours are skipped until the server reports it open.
    while (!seats()?.[seat]?.open) server.advance(HOUR);
    return ann.send(SeatRequest.challenge, seat).last(SeatPush.rival)?.robot;
  };

  const copies = {
    arena: ann.send(ArenaRequest.challenge, 3).last(ArenaPush.opponent),
    dan: (() => {
      const { rank = 0, uid = 0 } = ann.onServer(danInfoOf).rfs.rp_1 ?? {};
      return ann.send(DanRequest.act, DanOp.Challenge, rank, uid).last(DanPush.opponent);
    })(),
    hall: (() => {
      const holder = ann.onServer(hallStateOf).seats[Hall.Own].at(-1)?.[0];
      return ann.send(HallRequest.challenge, Hall.Own, 5, holder?.uid ?? 0).last(HallPush.rival)?.robot;
    })(),
    wandering: (() => {
      ann.send(WanderingRequest.act, FairyPvpOp.Ask);
      return ann.send(WanderingRequest.act, FairyPvpOp.Challenge, 3).last(WanderingPush.opponent);
    })(),
    ladder: (() => {
      ann.send(CrossArenaRequest.act, CrossOp.Search, 0);
      // A lone search is answered only after a few seconds; without this wait there would be
      // nothing to confirm.
      server.advance(5 * SECOND);
      ann.send(CrossArenaRequest.act, CrossOp.Confirm, 0);
      const copy = ann.send(MapRequest.enter, StaticData.CROSS_ARENA_MAP).last(MapPush.rolesEntered)?.[0];
      ann.send(MapRequest.exit);
      return copy;
    })(),
    throne: challengeSeat(Seat.Emperor),
  };
  const { hp } = ann.onServer(attributesOf);
  const shares = Object.entries(copies).map(([mode, copy]) => {
    // A mode that sent no copy ends as NaN, which differs from 35 and fails under its own name.
    const life = copy && "attr" in copy ? copy.attr?.hp : undefined;
    return [mode, Math.round((100 * (life ?? Number.NaN)) / hp)];
  });
  // The floor is 0.35 of the player's power, and a copy has his attributes scaled by that share:
  // 1000 life would become 350.
  expect(Object.fromEntries(shares)).toEqual(Object.fromEntries(Object.keys(copies).map((mode) => [mode, 35])));
});
