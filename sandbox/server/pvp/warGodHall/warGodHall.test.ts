/*
 * Plays the seats of both halls through a test server whose clock is moved by hand, so that days
 * of income, raids and weekly turns pass in one test. The tests act as clients: they send
 * requests, then read what was pushed to them or build the state on the server with hallStateOf. A
 * fight takes a fixed order of requests, which is challenge, enter the map, report, exit, and the
 * shared helper sends them in that order. Several tests interrupt or reorder these steps to see
 * what is refused. Most numbers depend on how far the clock has been advanced before.
 */
import { DAY, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { CommonPush } from "@/core/common/protocol";
import { StaticData } from "@/core/config/StaticData";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { RoadGoods } from "@/fairy/road/protocol";
import { Hall, HallInfo, HallOption, HallPush, HallRequest } from "@/pvp/warGodHall/protocol";
import { hoursPaid, periodSeconds, restPrice, seatIncome, stepOf } from "@/pvp/warGodHall/rules";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome, MapRequest } from "@/world/map/protocol";
import { countOf } from "../../core/goods/inventory";
import { road } from "../../fairy/road";
import { hallStateOf } from "./warGodHall";

/**
 * Returns the server with helpers bound to it. Logging in also runs the `unlock` command, without
 * which a new player might be stopped by closed features before reaching the hall.
 */
async function start() {
  const server = await startTestServer();
  const login = (name: string) => {
    const client = server.login(name);
    client.gm("unlock");
    return client;
  };
  const state = (player: TestClient) => player.onServer(hallStateOf);
  // Positions count from 1 and the array from 0, hence the minus one. A vacant seat is an empty
  // card without uid, so the result is 0, which is also what a challenge sends for a vacant seat.
  // Where a position has several seats, this looks at the first.
  const holder = (player: TestClient, position: number) => state(player).seats[Hall.Own][position - 1]?.[0]?.uid ?? 0;
  // Challenges whoever holds the seat at that moment, so the holder's uid is never stale here.
  // Without a result no report is sent and the player just leaves the map.
  const fight = (player: TestClient, position: number, result?: number) => {
    player.send(HallRequest.challenge, Hall.Own, position, holder(player, position));
    player.send(MapRequest.enter, StaticData.ZHAN_SHEN);
    if (result) player.send(HallRequest.info, HallInfo.OwnFought, result);
    player.send(MapRequest.exit);
  };
  return { server, login, state, holder, fight };
}

it("gives a seat to whoever beats its holder, pays for the time on it once, and empties all seats on Sunday", async () => {
  const { server, login, state, fight } = await start();
  const ann = login("ann");
  const bob = login("bob");
  // Leaving without a report wins nothing, yet it counts as a lost fight and is the first of the
  // three records expected below.
  fight(ann, 3);
  expect(state(ann).places[Hall.Own]).toBe(0);
  // The holder is compared before the rest is looked at, so a wrong uid gets this answer whether
  // or not ann is resting.
  expect(ann.attempt(HallRequest.challenge, Hall.Own, 3, 1)).toContain("changed hands");
  server.advance(10 * MINUTE);
  fight(ann, 3, MapOutcome.Win);
  expect(state(ann).places[Hall.Own]).toBe(3);
  expect(ann.attempt(HallRequest.info, HallInfo.OwnFought, MapOutcome.Win)).toContain("no fight");

  // Ann holds the seat for 80 minutes. At half an hour a period that makes two full periods, and
  // the last 20 minutes pay nothing. The hour that passes after bob's victory adds nothing either,
  // so the claim still reports 2. `ibss` is 1 because she no longer has a seat.
  server.advance(HOUR + 20 * MINUTE);
  fight(bob, 3, MapOutcome.Win);
  expect(state(bob).places[Hall.Own]).toBe(3);
  expect(state(ann)).toMatchObject({ places: { [Hall.Own]: 0 }, records: { [Hall.Own]: { br: { length: 3 } } } });
  server.advance(HOUR);
  ann.send(HallRequest.claim, Hall.Own);
  expect(ann.last(HallPush.paid)).toMatchObject({ ibsthour: 2, ibss: 1 });
  expect([1, 2].map(hoursPaid)).toEqual([0.5, 1]);
  expect(ann.attempt(HallRequest.claim, Hall.Own)).toContain("nothing gathered");

  // A week's turn lies within these seven days. It mails what bob has gathered and then empties
  // the seats, so nothing is left for him to claim.
  server.advance(7 * DAY);
  expect(state(bob)).toMatchObject({ places: { [Hall.Own]: 0 }, records: { [Hall.Own]: { item: {}, next: 0 } } });
  expect(bob.attempt(HallRequest.claim, Hall.Own)).toContain("nothing gathered");
});

it("pays what the road's privilege adds also to whoever collects his few coins every time", async () => {
  const { server, login, fight } = await start();
  const ann = login("ann");
  fight(ann, 5, MapOutcome.Win);
  ann.onServer((player) => {
    road.of(player).bought = true;
  });
  const coins = () => ann.onServer((player) => countOf(player, RoadGoods.coin));
  const before = coins();
  // Claiming after every single period is the hard case: if a seat paid one coin a period, the
  // added fifth could not be paid in whole coins each time, yet five claims must still come to
  // six. Dropping the fraction at each claim would leave five.
  for (let period = 0; period < 5; period++) {
    server.advance(periodSeconds() * SECOND);
    ann.send(HallRequest.claim, Hall.Own);
  }
  const [plain] = previewGoods(seatIncome(stepOf(Hall.Own, 5)));
  expect(coins() - before).toBe(5 * 1.2 * (plain?.count ?? 0));
});

it("sends residents for a player's seat, who take it only if they win", async () => {
  const { server, login, state, fight } = await start();
  const ann = login("ann");
  fight(ann, 5, MapOutcome.Win);
  const answered = () => state(ann).records[Hall.Own].br.filter(({ sought }) => !sought);
  // Goes hour by hour and stops at the first raid. One long jump could bring several raids, and
  // then neither the single record nor the comparison of its outcome with the present seat would
  // hold.
  for (let hour = 0; hour < 48 && answered().length === 0; hour++) server.advance(HOUR);
  expect(answered()).toHaveLength(1);
  // `won` is told from ann's side: true means that she kept position 5, false that the resident
  // has it now.
  expect(state(ann).places[Hall.Own] === 5).toBe(answered()[0]?.won);
});

it("does not give a seat that another has taken during the fight", async () => {
  const { login, state, holder, fight } = await start();
  const ann = login("ann");
  const bob = login("bob");
  // Only the challenge is sent, so ann's fight stays open, aimed at the old holder, while bob
  // plays his from beginning to end.
  ann.send(HallRequest.challenge, Hall.Own, 1, holder(ann, 1));
  fight(bob, 1, MapOutcome.Win);
  // Ann has asked for nothing since, so this state reached her because a move is pushed to
  // everybody online.
  expect(ann.last(HallPush.state)?.seats[Hall.Own][0]?.[0]?.uid).toBe(holder(bob, 1));
  ann.send(MapRequest.enter, StaticData.ZHAN_SHEN);
  ann.send(HallRequest.info, HallInfo.OwnFought, MapOutcome.Win);
  expect(ann.last(CommonPush.operateResult)).toEqual({ c: 13, r: 2 });
  // A victory that came too late leaves no record and gives the rest back, which was already set
  // when she challenged.
  expect(state(ann)).toMatchObject({ places: { [Hall.Own]: 0 }, records: { [Hall.Own]: { br: [], btcd: 0 } } });
  expect(state(bob).places[Hall.Own]).toBe(1);
});

it("lets nobody fight while resting, unless the rest is paid for", async () => {
  const { server, login, state, holder, fight } = await start();
  const ann = login("ann");
  fight(ann, 4, MapOutcome.Loss);
  // Names the present holder each time, so that the rest is what decides between refusal and
  // acceptance.
  const challenge = () => ann.attempt(HallRequest.challenge, Hall.Own, 4, holder(ann, 4));
  expect(challenge()).toContain("zhanshenhall_resting");
  ann.gm(`give ${Currency.point} 1000`);
  server.advance(MINUTE);
  ann.send(HallRequest.option, HallOption.ClearRest);
  expect(state(ann).records[Hall.Own].btcd).toBe(0);
  expect(challenge()).toBeUndefined();
  // A price of 0 for no rest matters to the server: it refuses to end a rest that costs nothing.
  expect([restPrice(61), restPrice(0)]).toEqual([4, 0]);
});

it("opens the single seats of all servers on Monday at ten, and ranks those who hold one", async () => {
  const { server, login, state } = await start();
  const ann = login("ann");
  // Vacant seats need no fight, and have none to refuse them but the clock.
  server.advance(7 * DAY - 10 * HOUR);
  expect(ann.attempt(HallRequest.challenge, Hall.Cross, 1, 0)).toContain("fengshen_6");
  // Position 4 can be taken right after midnight, while position 1 stays shut until ten.
  ann.send(HallRequest.challenge, Hall.Cross, 4, 0);
  server.advance(10 * HOUR);
  ann.send(HallRequest.challenge, Hall.Cross, 1, 0);
  expect(state(ann).places[Hall.Cross]).toBe(1);
  // From position 1 there is no way down to position 4.
  expect(ann.attempt(HallRequest.challenge, Hall.Cross, 4, 0)).toBeDefined();
  server.advance(2 * HOUR);
  // Ten hours on position 4 are 20 half-hours at 50 points, and two hours on position 1 are 4 at
  // 100: 1000 + 400 = 1400. Moving up must therefore keep the points of the seat left behind.
  expect(ann.send(RankRequest.list, RankType.FENGSHEN_RANK).last(RankPush.list)?.score).toBe(20 * 50 + 4 * 100);
});

it("shows whoever is looking how residents take the vacant seats of a new week, the strongest the highest", async () => {
  const { server, login } = await start();
  const ann = login("ann");
  // Counts in the state last pushed to ann, not in the server's own, so the test fails if an
  // arrival is not shown to her.
  const vacancies = (hall: Hall) =>
    ann
      .last(HallPush.state)
      ?.seats[hall].flat()
      .filter(({ uid }) => !uid).length ?? 0;
  server.advance(7 * DAY - 10 * HOUR);
  const [own, cross] = [vacancies(Hall.Own), vacancies(Hall.Cross)];
  server.advance(40 * MINUTE);
  // Forty minutes into the week a resident has taken a seat in the own hall, while the other hall
  // still waits for ten o'clock.
  expect([vacancies(Hall.Own), vacancies(Hall.Cross)]).toEqual([own - 1, cross]);
  server.advance(10 * HOUR - 40 * MINUTE);
  expect(vacancies(Hall.Cross)).toBe(cross - 1);
  server.advance(4 * MINUTE);
  expect(vacancies(Hall.Cross)).toBe(cross - 2);
  server.advance(HOUR);
  const powers = ann.last(HallPush.state)?.seats[Hall.Cross].map(([first]) => first?.cap ?? 0) ?? [];
  // Vacant positions count as 0, so a gap above a taken position would break the order as much as
  // a stronger holder further down.
  expect(powers).toEqual(powers.toSorted((a, b) => b - a));
});

it("fights for the seats of all servers on a map of their own, and counts no other hall's report", async () => {
  const { server, login, state } = await start();
  const ann = login("ann");
  // Gives residents time to take the seats of all servers, since a vacant one would be taken
  // without any fight.
  server.advance(2 * DAY);
  const position = 5;
  const rival = state(ann).seats[Hall.Cross][position - 1]?.[0]?.uid ?? 0;
  expect(rival).toBeGreaterThan(0);
  ann.send(HallRequest.challenge, Hall.Cross, position, rival);
  expect(ann.last(HallPush.rival)).toMatchObject({ hall: Hall.Cross });
  ann.send(MapRequest.enter, StaticData.FENG_SHEN);
  // The report for the wrong hall is refused before anything is settled, so the fight stays open
  // and the right report after it still counts.
  expect(ann.attempt(HallRequest.info, HallInfo.OwnFought, MapOutcome.Win)).toContain("no fight");
  ann.send(HallRequest.info, HallInfo.CrossFought, MapOutcome.Win);
  ann.send(MapRequest.exit);
  expect(state(ann)).toMatchObject({ places: { [Hall.Own]: 0, [Hall.Cross]: position } });
  expect(state(ann).records).toMatchObject({
    [Hall.Own]: { br: [] },
    [Hall.Cross]: { br: [{ uid: rival, won: true }] },
  });
});
