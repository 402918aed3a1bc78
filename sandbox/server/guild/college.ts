/*
 * Lets a guild member raise the levels, elements and stars of the college's disciplines, and turns
 * them into attributes and grades for cards. Each request takes the discipline through studied,
 * pays by the verdict on its present state, raises it, and merges the resulting change into one of
 * the three records in learnt. The same change goes to the client before the power is refreshed.
 * Nothing but these records lasts between requests, as the college itself is put together from
 * them whenever it is needed.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { capOf } from "@/advance/shared/rules/cardAttrs";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import {
  advanceAttrs,
  advanceVerdict,
  COLLEGE_SWITCH,
  collegeGrades,
  disciplineAttrs,
  elementAttrs,
  elementLevel,
  elementSkillLevel,
  elementVerdict,
  isDisciplineOpen,
  levelAttrs,
  levelVerdict,
  nextElement,
  nextStep,
  POSITIONS,
  Step,
  slotOf,
  starAttrs,
  starLevel,
  starVerdict,
  UpgradeKind,
} from "@/guild/college/rules";
import {
  type College,
  type CollegeChange,
  changeElements,
  changeStars,
  changeUpgrades,
  type Discipline,
  newCollege,
} from "@/guild/model/college";
import { GuildPush, GuildRequest } from "@/guild/model/protocol";
import { pay } from "../advance/shared/CardAccount";
import { countOf } from "../core/goods/inventory";
import { refreshPower } from "../core/player/power";
import { ensureOpen } from "../core/switches";
import { ensurePosition, guildChanged, levelOf } from "./guilds";

/** What has been learnt, as the client is told it. It stays with a player who leaves the guild. */
const learnt = playerRecord("guildCollege", () => ({
  upgrades: {} as CollegeChange,
  elements: {} as CollegeChange,
  stars: {} as CollegeChange,
}));

/**
 * Replays the three records onto a new college. Raising a discipline taken from here therefore
 * lasts only if the change is also merged into learnt: a raise that skipped that step would be
 * missing from the next call, and so from the attributes.
 */
function collegeOf(player: Player): College {
  const college = newCollege();
  const { upgrades, elements, stars } = learnt.of(player);
  changeUpgrades(college, upgrades);
  changeElements(college, elements);
  changeStars(college, stars);
  return college;
}

function sendCollege(player: Player): void {
  const { upgrades, elements, stars } = learnt.of(player);
  player.push(GuildPush.collegeUpgrades, upgrades);
  player.push(GuildPush.collegeElements, elements);
  player.push(GuildPush.collegeStars, stars);
}

/** A discipline that the player may study now. */
function studied(player: Player, sonType: number): Discipline {
  ensureOpen(player, COLLEGE_SWITCH);
  const guild = ensurePosition(player);
  const discipline = found(collegeOf(player)[sonType], "no such discipline");
  ensure(isDisciplineOpen(discipline, levelOf(guild)), "the guild has not grown up to it");
  return discipline;
}

const payFor = (player: Player, rule: (countOf: (tid: number) => number) => Verdict) =>
  pay(
    player,
    rule((tid) => countOf(player, tid)),
  );

function upgrade(player: Player, kind: number, sonType: number): void {
  const discipline = studied(player, sonType);
  const isLevel = kind === UpgradeKind.Level;
  // The client names the kind of step, but the rules decide which is due. When a level is due, a
  // request for an advance compares true with false and is refused, and so is the reverse.
  // Whatever step is due other than a level goes on to advanceVerdict.
  ensure((nextStep(discipline) === Step.Level) === isLevel, "another step is due");
  payFor(player, (held) => (isLevel ? levelVerdict : advanceVerdict)(discipline, held));
  if (isLevel) discipline.lv++;
  else discipline.advance++;
  // Built after the raise, so that the grades and their caps belong to the new state. Raising
  // discipline 3 from level 4 to 5 gives grd_3 as 5, and merging replaces the four entries of
  // discipline 3 while those of the others stay.
  const change = {
    [`grd_${sonType}`]: discipline.lv,
    [`star_${sonType}`]: discipline.advance,
    [`cgrd_${sonType}`]: capOf(levelAttrs(discipline)),
    [`cstar_${sonType}`]: capOf(advanceAttrs(discipline)),
  };
  Object.assign(learnt.of(player).upgrades, change);
  player.push(GuildPush.collegeUpgrades, change);
  refreshPower(player);
}

function raiseElement(player: Player, sonType: number): void {
  const discipline = studied(player, sonType);
  // The player names just the discipline, and the rules pick the element. The position is kept
  // from before the raise, since the next element may be another one afterwards.
  const position = nextElement(discipline);
  const slot = slotOf(discipline, position);
  payFor(player, (held) => elementVerdict(discipline, held));
  discipline.fiveElementDic[slot] = elementLevel(discipline, position) + 1;
  // Here the grades are keyed by slot, while the star entry is keyed by discipline and holds the
  // element skill level. In the upgrades the same key holds the advance, so the two records must
  // not be merged.
  const change = {
    [`grd_${slot}`]: elementLevel(discipline, position),
    [`cgrd_${slot}`]: capOf(elementAttrs(discipline, position)),
    [`star_${sonType}`]: elementSkillLevel(discipline),
  };
  Object.assign(learnt.of(player).elements, change);
  player.push(GuildPush.collegeElements, change);
  refreshPower(player);
}

function raiseStar(player: Player, sonType: number, position: number): void {
  const discipline = studied(player, sonType);
  const slot = slotOf(discipline, position);
  payFor(player, (held) => starVerdict(discipline, position, held));
  discipline.starDic[slot] = starLevel(discipline, position) + 1;
  const change = {
    [`grd_${slot}`]: starLevel(discipline, position),
    [`cgrd_${slot}`]: capOf(starAttrs(discipline, position)),
  };
  Object.assign(learnt.of(player).stars, change);
  player.push(GuildPush.collegeStars, change);
  refreshPower(player);
}

export default defineServerFeature({
  requests: [
    on(GuildRequest.college, [arg.oneOf(Object.values(UpgradeKind)), arg.natural], upgrade),
    on(GuildRequest.collegeElement, [arg.natural], raiseElement),
    on(GuildRequest.collegeStar, [arg.natural, arg.oneOf(POSITIONS)], raiseStar),
  ],
  cardStars: Object.fromEntries(
    Object.entries(collegeGrades).map(([type, gradeOf]) => [
      type,
      (player: Player, sonType: number) => gradeOf(collegeOf(player), sonType) ?? 0,
    ]),
  ),
  // No guild is asked for here, so what was learnt still counts for a player without one.
  attributes: (player) => Object.values(collegeOf(player)).flatMap(disciplineAttrs),
  onLogin: sendCollege,
  // The client forgets it with the guild.
  listeners: [when(guildChanged, (player) => player.beforeCommit(sendCollege))],
});
