/*
 * Plays relays on a test server through the requests a client would send, moving the clock by
 * hand. The cases cover a lost link, a whole day's allowance of fights, and the odds over three
 * days. Each starts from a new band led by one player.
 */
import { DAY, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { UnitType } from "@/battle/records/UnitType";
import { MailPush } from "@/social/mail/protocol";
import { BandPush, BandRequest, RelayOp } from "@/warband/model/protocol";
import { RELAY_MAP, relayTerms } from "@/warband/relay/rules";
import { MapOutcome, MapPush, MapRequest } from "@/world/map/protocol";
import { updateProfile } from "../core/player/profile";
import { capOf, residents } from "../social/people/people";
import { bandOf, createBand } from "./bands";
import { admit, settle } from "./membership";

async function foundBand() {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.onServer((player) => {
    updateProfile(player, { chapter: 40 });
    // Founding a band does not go through admit, so settle is called directly.
    settle(createBand(player.world, "新队", player), player);
  });
  return { server, ann };
}

it("fights a relay to its end though the player's link is lost", async () => {
  const { server, ann } = await foundBand();
  ann.send(BandRequest.relay, RelayOp.Match).send(MapRequest.enter, RELAY_MAP).loseLink();
  for (let seconds = 0; seconds < 120; seconds++) server.advance(SECOND);
  const back = server.login("ann");
  // The bare terms of a defeat would not pass, so more must have been earned, for instance by foes
  // that fell.
  expect(back.onServer((player) => bandOf(player)?.merit ?? 0)).toBeGreaterThan(relayTerms().defeat);
  // Victory and defeat have different keys with this common start, so either outcome counts, but
  // only one letter may arrive.
  const letters = back.last(MailPush.all)?.filter(({ key }) => key?.startsWith("band_relay")) ?? [];
  expect(letters).toHaveLength(1);
});

it("fights a relay to the last of one side, for each opponent that was found", async () => {
  const { server, ann } = await foundBand();
  expect(ann.attempt(MapRequest.enter, RELAY_MAP)).toContain("no opponent");

  // Whoever leaves early has lost, and is paid like it.
  const merit = () => ann.onServer((player) => bandOf(player)?.merit ?? 0);
  const before = merit();
  ann.send(BandRequest.relay, RelayOp.Match).send(MapRequest.enter, RELAY_MAP).send(MapRequest.exit);
  expect(ann.last(MapPush.result)).toBeUndefined();
  // No time passes between entering and leaving, so no foe has fallen and only the fixed amount
  // for a defeat is added.
  expect(merit()).toBe(before + relayTerms().defeat);

  ann.onServer((player) => {
    const [strongest] = residents(player.world)
      .filter((person) => !bandOf(person))
      .sort((a, b) => capOf(b) - capOf(a));
    const band = bandOf(player);
    if (band && strongest) admit(band, strongest);
  });
  const escorts = new Set<number>();
  // Starts at 1 because the relay left early has already used one of the day's fights.
  for (let fought = 1; fought < relayTerms().daily; fought++) {
    const form = ann.send(BandRequest.relay, RelayOp.Match).last(BandPush.relayForm);
    const [own = [], other = []] = [form?.self, form?.other];
    expect([own.length, other.length]).toEqual([4, 4]);
    expect(own.every(({ type }) => type === UnitType.Role)).toBe(true);
    // Four on each side and eight different ids: no resident may fill a place on both sides.
    expect(new Set([...own, ...other].map(({ uid }) => uid)).size).toBe(8);

    ann.send(MapRequest.enter, RELAY_MAP);
    while (!ann.last(MapPush.result)) server.advance(SECOND);
    const looks = new Set(ann.pushes(MapPush.hits).flatMap((blows) => blows.map(({ st }) => st)));
    expect(looks.size).toBeGreaterThan(2);
    const entered = ann.pushes(MapPush.rolesEntered).flat();
    // Residents on the player's side enter as Role, those among the foes as Robot with an empty
    // list of companions.
    for (const { type, skgms = [] } of entered) if (skgms.length > 0) escorts.add(type);
    const fallen = ann.last(BandPush.relayFallen);
    const losers = ann.last(MapPush.result)?.r === MapOutcome.Win ? other : own;
    // The winners may have lost fighters too, so the fallen need only include the whole losing
    // side.
    expect(fallen).toEqual(expect.arrayContaining(losers.map(({ uid }) => uid)));
    // With a daily limit of 4, the first round here would leave 4 - 1 - 1 = 2.
    expect(ann.last(BandPush.relayCounts)?.left).toBe(relayTerms().daily - fought - 1);
    ann.send(MapRequest.exit);
  }
  expect(ann.attempt(BandRequest.relay, RelayOp.Match)).toContain("campaign5");
  expect(merit()).toBeGreaterThan(before + relayTerms().defeat);
  expect(escorts, "mates bring their companions, and robots none").toEqual(new Set([UnitType.Role]));
});

it("leaves a small band a chance against each of the strong ones, and no certainty", async () => {
  const { server, ann } = await foundBand();
  const outcomes: unknown[] = [];
  for (let day = 0; day < 3; day++) {
    for (let fought = 0; fought < relayTerms().daily; fought++) {
      ann.send(BandRequest.relay, RelayOp.Match).send(MapRequest.enter, RELAY_MAP);
      const before = ann.pushes(MapPush.result).length;
      // Waits for one result more than before, so an earlier one cannot end the loop.
      while (ann.pushes(MapPush.result).length === before) server.advance(SECOND);
      outcomes.push(ann.last(MapPush.result)?.r);
      ann.send(MapRequest.exit);
    }
    // The fights are counted by day, so the next round of the loop has its full allowance again.
    server.advance(DAY);
  }
  // Of 12 outcomes, 3 would have to be wins, as 2 is not more than a sixth.
  expect(outcomes.filter((outcome) => outcome === MapOutcome.Win).length).toBeGreaterThan(outcomes.length / 6);
  expect(outcomes).toContain(MapOutcome.Loss);
});
