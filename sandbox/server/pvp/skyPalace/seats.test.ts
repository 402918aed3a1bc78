/*
 * Plays the seats through a test server: clients send the requests a game would send, the clock is
 * moved by hand, and the last push is compared with what is expected. Nearly all tests wait for a
 * phase by stepping the clock until the pushed record shows it, so they hold on whichever weekday
 * the server starts. Where a request cannot bring a state about quickly, the test reaches into the
 * world itself and adds scores or enthrones a player.
 */
import { DAY, HOUR, MINUTE } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { StaticData } from "@/core/config/StaticData";
import { Seat } from "@/pvp/skyPalace/palace";
import { SeatPhase, SeatPush, SeatRequest } from "@/pvp/skyPalace/seats/protocol";
import { CONTESTS, SEAT_TICKET, SEAT_TRIES, seatTitle, THRONE_TOKEN, THRONE_VIP } from "@/pvp/skyPalace/seats/rules";
import { MailPush } from "@/social/mail/protocol";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome, MapPush, MapRequest } from "@/world/map/protocol";
import { countOf } from "../../core/goods/inventory";
import { updateProfile } from "../../core/player/profile";
import { capOf, residents } from "../../social/people/people";
import { addRankScore } from "../../social/ranks/tally";
import { holderOf, seatsOf } from "./holders";
import { enthrone } from "./throneRaids";

async function start() {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("unlock");
  // A refresh comes before each reading, so the record is of this moment and not one left from an
  // earlier push.
  const seat = (type: Seat, client = ann) => client.send(SeatRequest.refresh, 0).last(SeatPush.seats)?.[type];
  // One whole fight in the order the server asks for: the challenge grants it, the map must be
  // entered before a report counts, and leaving comes last.
  const fight = (type: Seat, result: number, client = ann) => {
    client.send(SeatRequest.challenge, type);
    client.send(MapRequest.enter, StaticData.SKY_PALACE_SEAT_MAP);
    const told = client.send(SeatRequest.report, result).last(MapPush.result);
    // The second report must change nothing. The first has already cleared the granted fight, so
    // neither this one nor the exit may score again.
    client.send(SeatRequest.report, result);
    client.send(MapRequest.exit);
    return told?.r;
  };
  return { server, ann, seat, fight };
}

it("gives a contested seat to whoever leads at midnight, and goes through its three days", async () => {
  const { server, ann, seat, fight } = await start();
  // Steps of an hour suffice, as the contest begins at one o'clock and the other phases change at
  // midnight.
  while (seat(Seat.War)?.phase !== SeatPhase.Ready) server.advance(HOUR);
  expect(seat(Seat.War)).toMatchObject({ open: false, claimed: false, lead: expect.anything() });
  ann.send(SeatRequest.claimForAll, Seat.War);
  expect(ann.attempt(SeatRequest.claimForAll, Seat.War)).toContain("claimed already");
  expect(ann.attempt(SeatRequest.challenge, Seat.War)).toContain("lx29");

  while (seat(Seat.War)?.phase !== SeatPhase.Contest) server.advance(HOUR);
  // Each victory brings 10 points, so the 100 expected after the contest stand for ten of them,
  // more than the 84 that the keenest resident can reach.
  for (let round = 0; round < SEAT_TRIES; round++) fight(Seat.War, MapOutcome.Win);
  expect(seat(Seat.War)?.count).toBe(0);
  expect(ann.attempt(SeatRequest.challenge, Seat.War)).toContain("southrelic28");
  ann.gm(`give ${SEAT_TICKET} 3`);
  // With no try left there is room for exactly `SEAT_TRIES` tickets. One more is refused before
  // anything is charged, so the three tickets are still there for the next line.
  expect(ann.attempt(SeatRequest.useTickets, Seat.War, SEAT_TRIES + 1)).toContain("arena7");
  ann.send(SeatRequest.useTickets, Seat.War, 1);
  expect(seat(Seat.War)?.count).toBe(1);

  // The contest was reached at its first hour, so a day later midnight has passed and the seat is
  // in its day of peace.
  server.advance(DAY);
  expect(seat(Seat.War)).toMatchObject({ uid: ann.id, phase: SeatPhase.Held, worshiped: false });
  expect(ann.send(RankRequest.list, CONTESTS[Seat.War]).last(RankPush.list)).toMatchObject({ order: 1, score: 100 });
  ann.send(SeatRequest.worship, Seat.War);
  expect(seat(Seat.War)?.worshiped).toBe(true);
});

it("shows on Sundays who will have the guilds' seats, and gives everybody their gifts once", async () => {
  const { server, ann, seat } = await start();
  // The throne is in the ready phase on the day of rest alone, which makes it the sign that Sunday
  // has come.
  while (seat(Seat.Emperor)?.phase !== SeatPhase.Ready) server.advance(DAY);
  ann.onServer((player) => {
    for (const list of [RankType.GUILD_WAR, RankType.family_boss_rank]) addRankScore(player, list, 1e9);
  });
  for (const type of [Seat.GuildWar, Seat.GuildBoss]) {
    expect(seat(type)).toMatchObject({ phase: SeatPhase.Ready, claimed: false, lead: { uid: ann.id } });
    ann.send(SeatRequest.claimForAll, type);
    expect(ann.attempt(SeatRequest.claimForAll, type)).toContain("claimed already");
  }
  // On Monday the end of the week lies seven days further on. The effort is kept by that moment,
  // so a fresh record with nothing claimed takes the place of Sunday's.
  server.advance(DAY);
  expect(seat(Seat.GuildBoss)).toMatchObject({ phase: SeatPhase.Held, claimed: false });
});

it("gives a seat's title with each victory, also to whoever holds the seat already", async () => {
  const { server, ann } = await start();
  const title = seatTitle(Seat.GuildWar);
  // The letters are counted from the beginning of the test, so the second week must show two
  // titles. It would stay at one if a holder who wins again were passed over.
  for (const victories of [1, 2]) {
    ann.onServer((player) => addRankScore(player, RankType.GUILD_WAR, 1e9));
    server.advance(7 * DAY);
    const letters = ann.pushes(MailPush.some).flat();
    expect(letters.filter(({ annex1 }) => annex1 === title)).toHaveLength(victories);
  }
});

it("lets one player at a time fight for the throne, and leaves a new emperor in peace", async () => {
  const { server, ann, seat, fight } = await start();
  const bob = server.login("bob");
  for (const client of [ann, bob]) {
    client.gm("unlock");
    client.gm(`give ${THRONE_TOKEN} 3`);
    client.onServer((player) => updateProfile(player, { svip: THRONE_VIP }));
  }
  // The throne opens once it is neither Sunday nor within the peace of a new emperor.
  while (!seat(Seat.Emperor)?.open) server.advance(HOUR);
  ann.send(SeatRequest.challenge, Seat.Emperor);
  expect(bob.attempt(SeatRequest.challenge, Seat.Emperor)).toContain("lxsq26");
  // Bob was turned away before the charge, so he has all three tokens.
  expect(bob.onServer((player) => countOf(player, THRONE_TOKEN))).toBe(3);
  // Coming to the map and leaving it without a report loses the fight. That also frees the throne,
  // without which Ann's next challenge would be refused.
  ann.send(MapRequest.enter, StaticData.SKY_PALACE_SEAT_MAP);
  ann.send(MapRequest.exit);
  expect(seat(Seat.Emperor)?.uid).not.toBe(ann.onServer(({ id }) => id));

  expect(fight(Seat.Emperor, MapOutcome.Win)).toBe(MapOutcome.Win);
  expect(ann.onServer(({ id, world }) => holderOf(world, Seat.Emperor).id === id)).toBe(true);
  expect(bob.attempt(SeatRequest.challenge, Seat.Emperor)).toContain("lx29");
  // The peace lasts 30 minutes. Bob sends nothing here, so the open throne must reach him through
  // the check made each second.
  server.advance(31 * MINUTE);
  expect(bob.last(SeatPush.seats)?.[Seat.Emperor]?.open).toBe(true);
  fight(Seat.Emperor, MapOutcome.Win, bob);
  expect(seat(Seat.Emperor)?.my?.name).toBe(bob.onServer(({ name }) => name));
});

it("gives the token back once a day when the link is lost in the fight for the throne, and always on the way to it", async () => {
  const { server, ann, seat } = await start();
  ann.gm(`give ${THRONE_TOKEN} 3`);
  ann.onServer((player) => updateProfile(player, { svip: THRONE_VIP }));
  while (!seat(Seat.Emperor)?.open) server.advance(HOUR);
  // Logging in again matters: a fight whose map was never reached is called off at login.
  const tokens = () => server.login("ann").onServer((player) => countOf(player, THRONE_TOKEN));
  const loseLink = (isThere: boolean) => {
    const client = server.login("ann").send(SeatRequest.challenge, Seat.Emperor);
    if (isThere) client.send(MapRequest.enter, StaticData.SKY_PALACE_SEAT_MAP);
    client.logout();
    // A minute is well beyond the ten seconds allowed for the way to the map.
    server.advance(MINUTE);
    return tokens();
  };
  // Each challenge takes one of three tokens. The first loss on the map is forgiven (3), the one
  // on the way is given back (3), the second on the map is not forgiven (2), and the last on the
  // way returns its token again (2).
  expect([loseLink(true), loseLink(false), loseLink(true), loseLink(false)]).toEqual([3, 3, 2, 2]);
});

it("announces an emperor who comes while the player is there", async () => {
  const { server, ann } = await start();
  for (let hour = 0; hour < 48 && !ann.last(SeatPush.arrived); hour++) server.advance(HOUR);
  const { id } = ann.onServer(({ world }) => holderOf(world, Seat.Emperor));
  expect(ann.last(SeatPush.arrived)).toMatchObject({ seat: Seat.Emperor, holder: { uid: id, on: 1 } });
});

it("lets a resident take the throne from a player sooner or later", async () => {
  const { server, ann } = await start();
  const holder = () => ann.onServer(({ world }) => holderOf(world, Seat.Emperor));
  // Goes past the challenge and its token, but still sets the timer by which residents reach for
  // the throne.
  ann.onServer(enthrone);
  expect(holder().id).toBe(ann.id);
  for (let day = 0; day < 14 && holder().id === ann.id; day++) server.advance(DAY);
  expect(holder().id).not.toBe(ann.id);
});

it("lets no emperor of the first day reign over those who have outgrown him", async () => {
  const server = await startTestServer();
  const reigning = () => server.inWorld((world) => holderOf(world, Seat.Emperor).id);
  const first = reigning();
  // Nobody logs in, so no raid is ever set. Only the succession at each new day can replace the
  // first emperor.
  server.advance(28 * DAY);
  expect(reigning()).not.toBe(first);
  server.inWorld((world) => {
    // The same choice as the succession makes: whoever holds another seat is left out, and the
    // throne itself does not count against the one who reigns.
    const [strongest] = residents(world)
      .filter(({ id }) => !seatsOf(world, id).some((seat) => seat !== Seat.Emperor))
      .sort((a, b) => capOf(b) - capOf(a));
    expect(holderOf(world, Seat.Emperor).id).toBe(strongest?.id);
  });
});
