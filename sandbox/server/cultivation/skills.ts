/*
 * Runs everything a player does with skills: learning, raising, wearing and placing them, and
 * reports what they add to attributes, card stars and profiles. A request asks the rules for a
 * verdict, pays it through payFor and only then writes the record, while the push waits until just
 * before the commit and so shows the finished state. Books and shentong share the code for raising
 * and wearing, told apart by school; secret arts and big skills have handlers of their own.
 * Lessons are taught at login, at a new chapter and at a rebirth.
 */
import { inOneRecord } from "@sandbox/server/advance/shared/inOneRecord";
import { arg, defineServerFeature, ensure, on, type Player, when } from "@sandbox/server/runtime";
import { phantomSystem } from "@/advance/phantom/phantomSystem";
import { EXP_PER_ITEM } from "@/advance/shared/rules/curves";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import { InlayOp, InlaySlot, RaiseOp, SkillRequest, SkillTrack } from "@/battle/skills/protocol";
import { SHENTONG_SLOTS } from "@/battle/skills/SkillState";
import { BOOKS, FIRST_BIG_SKILL, type School, SHENTONG, SkillSwitch } from "@/cultivation/skills/protocol";
import type { SchoolRules } from "@/cultivation/skills/rules/SchoolRules";
import { pay } from "../advance/shared/CardAccount";
import { starRaised } from "../advance/shared/cardOperations";
import { giveConfigured } from "../core/goods/inventory";
import { refreshPower } from "../core/player/power";
import { chapterChanged, levelChanged, profileOf, vipChanged } from "../core/player/profile";
import { rebirth, reborn } from "../core/rebirth";
import { ensureOpen } from "../core/switches";
import { isResident, type Person } from "../social/people/people";
import { growthOf as residentGrowth } from "../social/profile/growth";
import { growthOf, skillPushes, skills } from "./skillAccount";

/** The skills that the road itself teaches. */
const LESSONS = [
  { sonType: 1, chapter: 1 },
  { sonType: 2, chapter: 2 },
  { sonType: 3, chapter: 3 },
  { sonType: 4, chapter: 5 },
];

/** Charges for a rise, and answers the number of items. The record and the power follow. */
function payFor(player: Player, facet: keyof typeof skillPushes, verdict: Verdict): number {
  // Queued ahead of the caller's own changes: the callers write the record after this returns, and
  // a push made here at once would show the old values.
  player.beforeCommit(skillPushes[facet]);
  refreshPower(player);
  // A refused verdict has to stop the request here, as the callers change the record right after
  // without testing anything more.
  return pay(player, verdict);
}

const facetOf = (school: School) => (school === BOOKS ? "books" : "shentong");

/**
 * Adds to the arrays of the player's own record, which the rules hold. When slotForNew answers -1
 * the skill is learned but not worn.
 */
function learn(rules: SchoolRules, sonType: number): void {
  rules.learned.push({ sonType, grade: 1, star: 1, study: 0 });
  const slot = rules.slotForNew(sonType);
  if (slot >= 0) rules.slots[slot] = sonType;
}

/** The books that name a rebirth are taught by it. */
const taughtBy = (grade: number) => rowsOf(SkillTrack.Book).filter(({ p1 }) => p1 !== undefined && Number(p1) <= grade);

/**
 * The floor of 1 gives a player at chapter 0 the first lesson too. The rebirth listener passes
 * only the player, so that the chapter is then read from the profile.
 */
function learnUpTo(player: Player, reached = Math.max(1, profileOf(player).chapter)): void {
  const { books } = growthOf(player);
  // At chapter 4 this gives skills 1, 2 and 3; skill 4 waits for chapter 5.
  const onTheRoad = LESSONS.filter(({ chapter }) => chapter <= reached);
  for (const { sonType } of [...onTheRoad, ...taughtBy(rebirth.of(player).grade)]) {
    // Makes repeated calls harmless: a known skill is neither added twice nor put back to grade 1.
    if (books.levelsOf(sonType).star > 0) continue;
    learn(books, sonType);
    player.beforeCommit(skillPushes.books);
    refreshPower(player);
  }
}

function raise(player: Player, school: School, op: number, sonType: number): void {
  if (school === SHENTONG) ensureOpen(player, SkillSwitch.Shentong);
  const rules = growthOf(player).rulesOf(school);
  const facet = facetOf(school);
  // Looked up before paying; undefined means not yet learned, which only the star branch turns
  // into learning.
  const skill = rules.learned.find((learned) => learned.sonType === sonType);
  if (op === RaiseOp.Star) {
    payFor(player, facet, rules.star(sonType));
    // The first star is the learning itself, so the skill starts at star 1 and is not raised on
    // top of that.
    if (skill) skill.star++;
    else learn(rules, sonType);
  } else if (op === RaiseOp.Study) {
    payFor(player, facet, rules.study(sonType));
    // Study may be absent from a stored skill and then counts from 0.
    if (skill) skill.study = (skill.study ?? 0) + 1;
  } else if (op === RaiseOp.Grade) {
    payFor(player, facet, rules.grade(sonType));
    if (skill) skill.grade++;
  } else {
    const sonTypes = op === RaiseOp.AllGrades ? rules.learned.map((learned) => learned.sonType) : [sonType];
    // One verdict covers the rises of all the skills asked for, so they are paid for together or
    // not at all.
    const { grades, verdict } = rules.manyGrades(sonTypes);
    payFor(player, facet, verdict);
    // Skills that the map does not name rise by 0, so walking the whole list is right for a single
    // skill as well.
    for (const learned of rules.learned) learned.grade += grades.get(learned.sonType) ?? 0;
  }
}

function inlay(player: Player, school: School, op: number, sonType: number): void {
  const rules = growthOf(player).rulesOf(school);
  const { slots } = rules;
  if (op === InlayOp.WearBest) {
    // Replaced in place, because the record holds this very array; a new one would leave the
    // stored slots as they were.
    slots.splice(0, slots.length, ...rules.bestSlots());
  } else {
    // Needed for taking off and putting on, but not for wearing the best, which ignores the skill
    // in the request.
    ensure(rules.levelsOf(sonType).star > 0, "not learned");
    const worn = slots.indexOf(sonType);
    if (op === InlayOp.TakeOff && worn >= 0) slots[worn] = InlaySlot.Empty;
    const slot = rules.slotFor();
    // A skill that is already worn is left alone, which keeps each skill to one slot. With no free
    // slot the request changes nothing.
    if (op === InlayOp.FirstEmptySlot && worn < 0 && slot >= 0) slots[slot] = sonType;
  }
  // Sent even when no slot has changed.
  skillPushes[facetOf(school)](player);
}

/** A skill that comes from another slot leaves that one to whom it replaces. */
function place(player: Player, slot: number, sonType: number): void {
  // With slots 5, 7, 0, placing 7 in slot 0 finds it in slot 1, moves 5 there and gives 7, 5, 0.
  const { slots } = skills.of(player).big;
  const from = slots.indexOf(sonType);
  // Must come before the write below, which overwrites the skill that is moving out. A skill from
  // outside the slots just pushes the old one out.
  if (from >= 0) slots[from] = slots[slot] ?? InlaySlot.Empty;
  slots[slot] = sonType;
}

function raiseBigSkill(player: Player, sonType: number): void {
  const { big } = growthOf(player);
  const record = skills.of(player).big;
  // Pays before the star is written, as the verdict is made from the star held now.
  payFor(player, "big", big.star(sonType));
  const star = (record.stars[sonType] ?? 0) + 1;
  record.stars[sonType] = star;
  // Emitted after the write, so a listener that reads the record finds the new star.
  starRaised.emit(player, SkillTrack.BigStar, sonType, star);
  // Searches the slots as the rules show them and not the raw record, where a slot that is not
  // open yet also holds 0.
  const slot = big.getUseBigSkills().indexOf(InlaySlot.Empty);
  // Only the first star places a skill; later ones leave the player's arrangement alone.
  if (star > 1 || slot < 0) return;
  place(player, slot, sonType);
  // The one that the player has chosen stays in use.
  record.used ||= sonType;
}

const isWorn = (held: number) => held > 0;
/** The skills that a person fights with. */
function booksOf(person: Person): number[] {
  // A player's worn slots count, while a resident has no skill record and is given the lessons up
  // to its chapter.
  if (!isResident(person)) return skills.of(person).slots.filter(isWorn);
  return LESSONS.filter(({ chapter }) => chapter <= person.progress.chapter).map(({ sonType }) => sonType);
}

/** A resident's come with the steps of the phantom god. */
function shentongOf(person: Person): number[] {
  if (!isResident(person)) return skills.of(person).shentongSlots.filter(isWorn);
  // At step 0 a resident has none; at higher steps it has one for each step, up to the number of
  // slots, in table order.
  const known = Math.min(SHENTONG_SLOTS, residentGrowth(person, phantomSystem).step);
  return rowsOf(SkillTrack.Shentong)
    .slice(0, known)
    .map(({ sonType }) => sonType);
}

/** What they cast, by the ids of the skills. */
export const castsOf = (person: Person): number[] =>
  booksOf(person).flatMap((sonType) => rowOf(SkillTrack.Book, sonType)?.skillid ?? []);

const ofSchool = { [SkillTrack.Book]: BOOKS, [SkillTrack.Shentong]: SHENTONG };
/**
 * Limits the track to the two keys of ofSchool, so the lookup there cannot miss. Secret arts and
 * big skills come with the same request but match their own entries below.
 */
const schoolTrack = arg.oneOf([SkillTrack.Book, SkillTrack.Shentong]);

export default defineServerFeature({
  seedVeteran: (player) => giveConfigured(player, "VETERAN_SKILL_GOODS"),
  requests: [
    on(SkillRequest.inlay, [0, arg.natural, arg.oneOf(Object.values(InlayOp)), schoolTrack], (player, ...args) => {
      const [, sonType, op, track] = args;
      inlay(player, ofSchool[track], op, sonType);
    }),
    on(SkillRequest.raise, [schoolTrack, arg.oneOf(Object.values(RaiseOp)), arg.count], (player, track, op, sonType) =>
      raise(player, ofSchool[track], op, sonType),
    ),
    on(SkillRequest.raise, [SkillTrack.Secret, RaiseOp.Star, arg.count], (player, _track, _op, sonType) => {
      ensureOpen(player, SkillSwitch.Secrets);
      payFor(player, "secrets", growthOf(player).secrets.star(sonType));
      const { secrets } = skills.of(player);
      // An art without an entry has star 0, so the first raise creates it at 1.
      const star = (secrets[sonType] ?? 0) + 1;
      secrets[sonType] = star;
      starRaised.emit(player, SkillTrack.Secret, sonType, star);
    }),
    on(
      SkillRequest.raise,
      [SkillTrack.BigGrade, arg.oneOf([RaiseOp.Grade, RaiseOp.ManyGrades]), FIRST_BIG_SKILL],
      (player, _track, op) => {
        ensureOpen(player, SkillSwitch.Book);
        // The flag picks between feeding for one grade and for many; the answer is the number of
        // items used, which the next line turns into experience.
        const items = payFor(player, "big", growthOf(player).big.feed(op === RaiseOp.ManyGrades));
        skills.of(player).big.exp += items * EXP_PER_ITEM;
      },
    ),
    on(SkillRequest.raise, [SkillTrack.BigStar, RaiseOp.Star, arg.count], (player, _track, _op, sonType) => {
      ensureOpen(player, SkillSwitch.Book);
      raiseBigSkill(player, sonType);
    }),
    on(SkillRequest.takeBigPills, [1, arg.count], (player) => {
      ensureOpen(player, SkillSwitch.Book);
      // The rules decide how many pills are taken, and that number is added to those taken before.
      skills.of(player).big.pills += payFor(player, "big", growthOf(player).big.takePills());
    }),
    on(SkillRequest.placeBigSkill, [arg.natural, arg.count], (player, slot, sonType) => {
      // The verdict must come first, as place writes to whatever slot it is given without checking
      // the range or whether the skill is owned.
      payFor(player, "big", growthOf(player).big.place(slot, sonType));
      place(player, slot, sonType);
      // Placing a skill also puts it in use, unlike the automatic placing at a first star, which
      // leaves an earlier choice.
      skills.of(player).big.used = sonType;
    }),
  ],
  listeners: [
    when(chapterChanged, learnUpTo),
    when(reborn, (player) => learnUpTo(player)),
    // The level and the VIP grade open slots.
    when(levelChanged, (player) => player.beforeCommit(skillPushes.books)),
    when(vipChanged, (player) => player.beforeCommit(skillPushes.books)),
  ],
  // Built from the record at each call, so it follows any change once the power is refreshed.
  attributes: (player) => [inOneRecord(growthOf(player).attrs())],
  cardStars: {
    [SkillTrack.BookStar]: (player, sonType) => growthOf(player).books.levelsOf(sonType).star,
    [SkillTrack.ShentongStar]: (player, sonType) => growthOf(player).shentong.levelsOf(sonType).star,
    [SkillTrack.BookStudy]: (player, kind) => growthOf(player).books.leastStudy(kind),
    [SkillTrack.ShentongStudy]: (player, kind) => growthOf(player).shentong.leastStudy(kind),
    [SkillTrack.Shentong]: (player, sonType) => growthOf(player).shentong.levelsOf(sonType).grade,
    [SkillTrack.BigGrade]: (player) => growthOf(player).big.getBigSkillCurrGrade(),
    [SkillTrack.BigStar]: (player, sonType) => skills.of(player).big.stars[sonType] ?? 0,
    [SkillTrack.Secret]: (player, sonType) => skills.of(player).secrets[sonType] ?? 0,
  },
  profile: (person) => ({ xian: booksOf(person), st: shentongOf(person) }),
  onLogin(player) {
    // Comes before the pushes, so that lessons newly due at login are already in them.
    learnUpTo(player);
    for (const push of Object.values(skillPushes)) push(player);
  },
});
