import {
  defineServerFeature,
  HOUR,
  MINUTE,
  Order,
  type Player,
  playerTimer,
  SECOND,
  type World,
  when,
  worldRecord,
  worldTimer,
} from "@sandbox/server/runtime";
import { RankType } from "@/social/ranks/RankType";
import { badgesOfGrade, gradeForMerit } from "@/warband/model/rules";
import { isResident, residents } from "../social/people/people";
import type { Resident } from "../social/people/Resident";
import { allBands, type Band, bandOf, captainOf, createBand, enrol, findBand, isFull } from "./bands";
import { admit, apply } from "./membership";
import { earnForBand } from "./points";
import { appliedToBand, bandHasRoom, invitedToBand } from "./requests";

/** The bands that residents have founded: the name, the members and the merit earned by then. */
const FOUNDED = [
  ["破军", 4, 5200],
  ["流云四子", 4, 3100],
  ["不夜天", 4, 2300],
  ["醉剑客", 3, 1500],
  ["灵犀", 4, 1200],
  ["山海同行", 3, 700],
  ["清风徐来", 2, 400],
  ["初出茅庐", 1, 60],
] as const;

const ANSWER_TIME = 8 * SECOND;
const FIRST_APPLICATION = 20 * SECOND;
const APPLICATION_PAUSE = { least: 2 * MINUTE, spread: 10 * MINUTE };
const MOST_WAITING = 3;

const PLAY_PAUSE = 4 * HOUR;
const MOST_POINTS = 30;
const MODES = [RankType.BATTLE_TEAM_PVP, RankType.BATTLE_TEAM_TRIAL, RankType.BATTLE_TEAM_EXPED];

const history = worldRecord("residentBands", () => ({ areFounded: false }));

/** A lone player finds bands that have been there for a while. */
function foundBands(world: World): void {
  const record = history.of(world);
  if (record.areFounded) return;
  record.areFounded = true;
  const people = residents(world).sort((a, b) => a.chance("band").next() - b.chance("band").next());
  for (const [name, size, merit] of FOUNDED) {
    const [captain, ...others] = people.splice(0, size);
    if (!captain) return;
    const band = createBand(world, name, captain);
    Object.assign(band, { merit, badge: badgesOfGrade(gradeForMerit(merit)).at(-1) });
    for (const person of others) enrol(band, person);
  }
  playTogether(world);
}

/** Also those in players' bands do their share. */
function playTogether(world: World): void {
  for (const person of residents(world)) {
    if (bandOf(person)) earnForBand(person, world.randomBelow(MOST_POINTS), world.pick(MODES));
  }
  playTime.set(world, world.now + PLAY_PAUSE);
}

const playTime = worldTimer("residentsPlayInBands", playTogether);

const isLedByResident = (world: World, band: Band): boolean => isResident(captainOf(world, band));

/** A resident takes in everybody for whom there is room. */
const answerTime = playerTimer("bandAnswer", (player, key) => {
  const band = findBand(player.world, Number(key));
  if (!band?.applicants.includes(player.id) || bandOf(player)) return;
  if (isLedByResident(player.world, band) && !isFull(band)) admit(band, player);
});

function awaitAnswer(player: Player, band: Band): void {
  if (isLedByResident(player.world, band)) answerTime.set(player, player.now + ANSWER_TIME, band.id);
}

/** Residents who are invited join, if there is still room once they have made up their minds. */
const joinTime = worldTimer("residentJoinsBand", (world, key) => {
  const [bandId, uid] = String(key).split(" ").map(Number);
  const band = findBand(world, bandId ?? 0);
  const person = residents(world).find(({ id }) => id === uid);
  if (band && person && band.invited.includes(person.id) && !bandOf(person) && !isFull(band)) admit(band, person);
});

/** Those without a band apply to those that players lead, a few at a time. */
const applicationTime = worldTimer("residentAppliesToBand", (world, key) => {
  const band = findBand(world, Number(key));
  if (!band || isLedByResident(world, band) || isFull(band) || band.applicants.length >= MOST_WAITING) return;
  const hasApplied = ({ id }: Resident) => allBands(world).some(({ applicants }) => applicants.includes(id));
  const applicant = world.pick(residents(world).filter((person) => !bandOf(person) && !hasApplied(person)));
  if (!applicant) return;
  apply(band, applicant);
  awaitApplicant(world, band, APPLICATION_PAUSE.least + world.randomBelow(APPLICATION_PAUSE.spread));
});

function awaitApplicant(world: World, band: Band, wait: number): void {
  applicationTime.set(world, world.now + wait, band.id);
}

export default defineServerFeature({
  order: Order.First,
  timers: [playTime, answerTime, joinTime, applicationTime],
  onLogin: ({ world }) => foundBands(world),
  listeners: [
    when(appliedToBand, awaitAnswer),
    when(invitedToBand, ({ world }, band, person) => {
      if (isResident(person)) joinTime.set(world, world.now + ANSWER_TIME, `${band.id} ${person.id}`);
    }),
    when(bandHasRoom, ({ world }, band) => awaitApplicant(world, band, FIRST_APPLICATION)),
  ],
});
