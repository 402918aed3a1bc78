/*
 * Plays the fairy search, the sign-in track and the puppets through a test server. The tests act
 * as a client that sends requests and reads the last push, and reach into the server's records
 * mainly to set up a state that would take long to play to. Advancing the server's clock brings
 * the new day on which the turns and resets depend.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { describe, expect, it } from "vitest";
import { CostKind, DrawRequest } from "@/draw/shared/protocol";
import {
  FAIRY_LUCK,
  Fairy,
  FairyGoods,
  FairyRaise,
  FindFairyPush,
  FindFairyRequest,
  PuppetOp,
} from "@/fairy/finding/protocol";
import { collectableFairies } from "@/fairy/finding/rules/fairies";
import { puppetSlots } from "@/fairy/finding/rules/puppets";
import { trackLength } from "@/fairy/finding/rules/signIn";
import { countOf } from "../../core/goods/inventory";
import { DAY, HOUR, MINUTE } from "../../runtime";
import { fairies } from "./fairies";
import { puppets } from "./puppets";

async function reachFairies(openId = "ann") {
  const server = await startTestServer();
  const ann = server.login(openId);
  ann.gm("unlock");
  return { server, ann };
}

describe("the search for fairies", () => {
  it("gains one after another, and the harmony fairies only behind the ordinary ones", async () => {
    const { ann } = await reachFairies();
    ann.gm(`give ${FairyGoods.lantern} 3000`);
    const gained: number[] = [];
    // The bound of 300 ends the loop with a failed comparison, not a hang, should a fairy stay out
    // of reach.
    for (let draws = 0; draws < 300 && gained.length < 6; draws++) {
      expect(ann.attempt(DrawRequest.draw, FAIRY_LUCK, 1, CostKind.First, 10)).toBeUndefined();
      const { fairies: held = {} } = ann.last(FindFairyPush.record) ?? {};
      for (const fairy of Object.keys(held).map(Number)) if (!gained.includes(fairy)) gained.push(fairy);
    }
    // Object.keys lists number keys in ascending order, so the order of gaining shows only because
    // the record is looked at after each tenfold draw.
    expect(gained).toEqual([1, 2, 3, 4, 11, 12]);
  });

  it("turns to the next missing fairy, and keeps the progress of the last", async () => {
    const { server, ann } = await reachFairies();
    ann.onServer((player) => {
      const record = fairies.of(player);
      record.fairies[1] = { star: 1, exp: 0 };
      // With rtime at the present second the turn is already due, and the next new day carries it
      // out.
      Object.assign(record, { cur: 2, found: { 2: 50 }, rtime: player.second });
    });
    server.advance(DAY);
    expect(ann.last(FindFairyPush.record)).toMatchObject({ cur: 3, found: { 2: 50 } });
    expect(ann.onServer((player) => collectableFairies(fairies.of(player)))).toEqual([1, 2, 3, 4]);
  });

  it("raises only a fairy who is gained, by no more items than her star takes", async () => {
    const { ann } = await reachFairies();
    ann.gm(`give ${FairyGoods.dew} 50`);
    expect(ann.attempt(FindFairyRequest.raise, FairyRaise.Star, 1)).toContain("can't be raised");
    ann.onServer((player) => {
      fairies.of(player).fairies[1] = { star: 1, exp: 0 };
    });
    ann.send(FindFairyRequest.raise, FairyRaise.Star, 1);
    // Of the 50 items held only those that the next star takes are spent, and the exp stays at 30
    // because a new star does not reset it.
    expect(ann.last(FindFairyPush.record)?.fairies?.[1]).toEqual({ star: 2, exp: 30 });
  });
});

it("signs once a day, and begins the track anew once no reward waits on it", async () => {
  const { server, ann } = await reachFairies();
  ann.onServer((player) => {
    fairies.of(player).fairies[Fairy.SignIn] = { star: 1, exp: 0 };
    // One day short of the end, so that a single signature completes the track.
    fairies.of(player).days = trackLength() - 1;
  });
  expect(ann.attempt(FindFairyRequest.sign)).toBeUndefined();
  expect(ann.attempt(FindFairyRequest.sign)).toContain("signed already");
  server.advance(DAY);
  expect(ann.last(FindFairyPush.record)).toMatchObject({ days: 0, signed: false });
});

it("pays a puppet's income up to the limit, and that of a replaced one at its own rate", async () => {
  const { server, ann } = await reachFairies();
  const [slot] = puppetSlots();
  const id = slot?.id ?? 0;
  ann.onServer((player) => {
    fairies.of(player).fairies[Fairy.DirtRebirth] = { star: 1, exp: 0 };
  });
  expect(ann.attempt(FindFairyRequest.puppet, PuppetOp.Take, id)).toBeUndefined();
  ann.send(FindFairyRequest.puppet, PuppetOp.Open, id);
  // A reported win without a fight is refused before anything is paid.
  expect(ann.attempt(FindFairyRequest.puppet, PuppetOp.Report, 1)).toContain("no fight");
  ann.onServer((player) => {
    const puppet = { uid: 1, name: "echo", cap: 1_000_000, b: "body", sex: 1 };
    puppets.of(player).slots[id] = { since: player.second, puppet };
  });
  server.advance(20 * HOUR);
  ann.send(FindFairyRequest.puppet, PuppetOp.Take, id);
  const sand = () => ann.onServer((player) => countOf(player, Number(slot?.p4)));
  // Twenty hours pass, but eight are paid: 15 a minute for 480 minutes makes 7200.
  expect(sand()).toBe(15 * 60 * 8);

  for (let visit = 0; visit < 4; visit++) {
    // Each visit leaves part of a minute over: 10, 11, 11 and 11 minutes are paid, which together
    // make the full 43.
    server.advance(10.75 * MINUTE);
    ann.send(FindFairyRequest.puppet, PuppetOp.Take, id);
  }
  expect(sand(), "nothing is lost between visits").toBe(15 * (60 * 8 + 43));
});
