import {
  defineServerFeature,
  HOUR,
  Order,
  SECOND,
  type World,
  when,
  worldRecord,
  worldTimer,
} from "@sandbox/server/runtime";
import { RankType } from "@/social/ranks/RankType";
import { badgesOfGrade, gradeForMerit } from "@/warband/model/rules";
import { isResident, residents } from "../social/people/people";
import { foundByResidents, residentSocieties } from "../social/people/residentSocieties";
import { allBands, type Band, bandOf, captainOf, createBand, enrol, findBand, isFull, membersOf } from "./bands";
import { aidAgainstBoss } from "./divine/climb";
import { advanceWith } from "./expedition";
import { isBound } from "./factory/bonds";
import { acceptApplicant, admit, apply, withdraw } from "./membership";
import { earnForBand } from "./points";
import { appliedToBand, bandHasRoom, invitedToBand } from "./requests";

/** The bands that residents have founded, with the merit earned by then. */
const FOUNDED = [
  { name: "破军", size: 4, merit: 5200 },
  { name: "流云四子", size: 4, merit: 3100 },
  { name: "不夜天", size: 4, merit: 2300 },
  { name: "醉剑客", size: 3, merit: 1500 },
  { name: "灵犀", size: 4, merit: 1200 },
  { name: "山海同行", size: 3, merit: 700 },
  { name: "清风徐来", size: 2, merit: 400 },
  { name: "初出茅庐", size: 1, merit: 60 },
];

const ANSWER_TIME = 8 * SECOND;

const PLAY_PAUSE = 4 * HOUR;
const MOST_POINTS = 30;
/** That one of them passes a layer of the expedition meanwhile: once in two days. */
const EXPEDITION_CHANCE = 1 / 12;
/** That one of them strikes a boss of the divine expedition: twice a day. */
const DIVINE_CHANCE = 1 / 3;
const MODES = [RankType.BATTLE_TEAM_PVP, RankType.BATTLE_TEAM_TRIAL, RankType.BATTLE_TEAM_EXPED];

const history = worldRecord("residentBands", () => ({ areFounded: false }));

/** A lone player finds bands that have been there for a while. */
function foundBands(world: World): void {
  const record = history.of(world);
  if (record.areFounded) return;
  record.areFounded = true;
  foundByResidents(world, "band", FOUNDED, ({ name, merit }, captain, others) => {
    const band = createBand(world, name, captain);
    Object.assign(band, { merit, badge: badgesOfGrade(gradeForMerit(merit)).at(-1) });
    for (const person of others) enrol(band, person);
  });
  playTogether(world);
}

/** A player whom a resident leads can invite nobody himself, so the captain looks for the mates who are missing. */
function findMate(world: World, band: Band): void {
  const members = membersOf(world, band);
  if (isFull(band) || !isResident(captainOf(world, band)) || members.every(isResident)) return;
  const mate = world.pick(residents(world).filter((person) => !bandOf(person) && !isBound(person)));
  if (mate) admit(band, mate);
}

/** Also those in players' bands do their share. */
function playTogether(world: World): void {
  for (const band of allBands(world)) findMate(world, band);
  for (const person of residents(world)) {
    const band = bandOf(person);
    if (!band) continue;
    earnForBand(person, world.randomBelow(MOST_POINTS), world.pick(MODES));
    if (person.chance(`expedition ${world.now}`).next() < EXPEDITION_CHANCE) advanceWith(person, band);
    if (person.chance(`divine ${world.now}`).next() < DIVINE_CHANCE) aidAgainstBoss(person, band);
  }
  playTime.set(world, world.now + PLAY_PAUSE);
}

const playTime = worldTimer("residentsPlayInBands", playTogether);

const joining = residentSocieties<Band>({
  timers: { answer: "bandAnswer", application: "residentAppliesToBand" },
  all: allBands,
  find: findBand,
  of: bandOf,
  leader: captainOf,
  isPlayersChoice: (world, band) => !isResident(captainOf(world, band)),
  isFull,
  apply,
  admit: acceptApplicant,
  pause: { least: 2, spread: 10 },
});

/** Residents who are invited join. Whoever finds no room any more can be invited again. */
const joinTime = worldTimer("residentJoinsBand", (world, key) => {
  const [bandId, uid] = String(key).split(" ").map(Number);
  const band = findBand(world, bandId ?? 0);
  const person = residents(world).find(({ id }) => id === uid);
  if (!band || !person || !band.invited.includes(person.id)) return;
  if (isFull(band)) withdraw(world, band, person.id);
  else admit(band, person);
});

export default defineServerFeature({
  order: Order.First,
  timers: [...joining.timers, playTime, joinTime],
  onLogin: ({ world }) => foundBands(world),
  listeners: [
    when(appliedToBand, joining.awaitAnswer),
    when(invitedToBand, ({ world }, band, person) => {
      if (isResident(person)) joinTime.set(world, world.now + ANSWER_TIME, `${band.id} ${person.id}`);
    }),
    when(bandHasRoom, ({ world }, band) => joining.fillRoom(world, band)),
  ],
});
