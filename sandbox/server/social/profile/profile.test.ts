/*
 * Checks profiles and looks on a test server whose clock is moved on by days. Profiles and ranks
 * are asked for by request, as a client would, while `inWorld` reads the residents directly. The
 * cases cover who has a profile, the cap on companions' stars, and whether a resident's look
 * agrees with his equipment.
 */
import { DAY, VETERAN } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { equipmentLook } from "@/core/goods/equipmentLook";
import { cardRow } from "@/shikigami/model/rules";
import { ProfilePush, ProfileRequest } from "@/social/profile/protocol";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { cardOf, residents } from "../people/people";
import { FIRST_RESIDENT, RESIDENTS } from "../people/Resident";
import { fieldedBy } from "./companions";

it("tells of players and residents alike, and of nobody else", async () => {
  const server = await startTestServer();
  const [ann, veteran] = [server.login("ann"), server.login(VETERAN)];
  server.advance(3 * DAY);
  const ask = (uid: number) => ann.send(ProfileRequest.ask, String(uid)).last(ProfilePush.info)?.player;
  const player = ask(veteran.id);
  expect(player).toMatchObject({ uid: veteran.id, gw: expect.anything(), equips: expect.any(Array) });
  // A client keeps whatever it is not told anew, such as a guild that was left.
  expect(player).toMatchObject({ tn: "", familyn: "" });
  expect(ask(FIRST_RESIDENT)?.god_force).toBeGreaterThan(0);
  expect(player).toMatchObject({ athena: { gr: expect.any(Number) }, privileges: expect.any(Array) });
  for (let uid = FIRST_RESIDENT; uid < FIRST_RESIDENT + RESIDENTS; uid += 40) {
    const resident = ask(uid);
    expect(resident).toMatchObject({ uid, gw: expect.anything(), upgMasType: expect.anything() });
    expect(resident?.equips?.length).toBe(10);
  }
  // Whoever plays alone sees these on residents only.
  const [oldHand] = server.inWorld((world) => residents(world).sort((a, b) => b.progress.hours - a.progress.hours));
  // Stones grow with hours, so the one who has played longest is the likeliest to have them on all
  // parts.
  const veteranResident = ask(oldHand?.id ?? 0);
  expect(veteranResident).toMatchObject({ terr: expect.any(String), st: expect.arrayContaining([101]) });
  // It is the lowest level of all parts, so a single part without stones would fail this.
  expect(veteranResident?.stoneMaster).toBeGreaterThan(0);
  // Of a resident's pieces only the self-made carry traits, so at least one of these must be among
  // the ten.
  expect(veteranResident?.equips?.some(({ p1, p5 }) => p1 && p5)).toBe(true);
  // "x" becomes NaN and fails the check for an id; 404 passes that and must be refused for want of
  // such a person.
  expect(["404", "x", ""].map((uid) => ann.attempt(ProfileRequest.ask, uid))).not.toContain(undefined);
});

it("gives residents' companions no more stars than there are, however old the server", async () => {
  const server = await startTestServer();
  server.advance(90 * DAY);
  const fielded = server.inWorld((world) => residents(world).flatMap((resident) => Object.values(fieldedBy(resident))));
  // Without this an empty list would let the next check pass.
  expect(fielded.length).toBeGreaterThan(RESIDENTS);
  expect(fielded.filter(({ s = 0, ss = 0 }) => ss > (cardRow(s)?.maxgrade ?? 0))).toEqual([]);
});

it("dresses residents in what their profiles list, each in his own way", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  server.advance(9 * DAY);
  const cards = server.inWorld((world) => residents(world).map(cardOf));
  // Sex and worn parts are joined into one key, and the set counts how many different figures
  // there are.
  expect(new Set(cards.map(({ sex, b, w, wing, mask, m }) => [sex, b, w, wing, mask, m].join())).size).toBeGreaterThan(
    RESIDENTS / 2,
  );
  const inArmour = cards.filter(({ b, uid }) => {
    const equips = ann.send(ProfileRequest.ask, String(uid)).last(ProfilePush.info)?.player?.equips ?? [];
    return equipmentLook(equips.map(({ tid }) => tid)).b === b;
  });
  // A quarter is enough, as a card worn as `b` takes the place of the armour there.
  expect(inArmour.length).toBeGreaterThan(RESIDENTS / 4);

  // Whoever leads the list of a system wears it.
  const leaderOf = (type: RankType) => ann.send(RankRequest.list, type).last(RankPush.list)?.rank?.[0];
  expect([leaderOf(RankType.rank_ride)?.m, leaderOf(RankType.rank_wing)?.wing]).not.toContain(undefined);
});
