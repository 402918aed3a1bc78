/*
 * Answers, for the phantom screens, whether something can be done right now and so earns a red
 * dot. The checks hold no state: each asks `App.phd`, the tasks or the switches afresh when it is
 * called. Several page-wide checks test their switches first and then reuse narrower tests row by
 * row. Four of them are combined, together with the phantom events, into the dot of the frame, and
 * the whole table is added to the shared type of red point checks.
 */
import { checksOf } from "@/advance/shared/checksOf";
import { numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { dotOfChecks, type RedDot } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable } from "@/guide/task/TaskRecord";
import { GODS_SPACE } from "./PhantomState";
import { PHANTOM_EVENTS } from "./phantomEvents";
import { PhantomSwitch, PhantomType } from "./protocol";

/**
 * The manager is handed over as a function, so this line itself does not read `App.phd` while the
 * module loads.
 */
const checks = checksOf(() => App.phd);
/**
 * True only if every given switch is open. Written before `&&`, it keeps the model from being
 * asked at all while a switch is closed.
 */
const open = (...switches: number[]) => switches.every((id) => isopen(id, false));

/** A task of the unveiling can be handed in, or all are and it can be done. */
function unveilingWaits(row: UpgradeTemp | undefined): boolean {
  // Ids that the task lookup does not find are skipped. The unveiling itself is asked only when
  // none of the tasks can be claimed.
  const tasks = numbersOf(row?.p5).map((tid) => App.task.getTaskByIdAndType(tid, TaskType.GodDemon));
  return tasks.some((task) => task !== undefined && isClaimable(task)) || App.phd.god.unveil(row).ok;
}

const blessTaskWaits = (): boolean => Object.values(App.task.getTasksByType(TaskType.PhantomBless)).some(isClaimable);

export const phantomChecks = {
  checkPhdUpgradeRedPoint: checks.grade,
  checkPhdSkillItemRed: checks.talent,
  checkPhdCardRp: checks.card,
  checkPhantomXianIllPointByType: checks.cardsOfKind,
  checkPhdUpfightRp: (): boolean => App.phd.god.canFightMore(),
  checkPhdBlessRp: blessTaskWaits,

  checkPhdAdvanceRp: (): boolean => open(PhantomSwitch.God) && App.phd.dots.track(),
  checkPhantomXianRp: (): boolean => App.phd.dots.cards(),

  checkPhdSinglePartRp: (part: number, suit: number): boolean => App.phd.god.part(part, suit).ok,
  checkPhdSuitPartRp: ({ sonType }: UpgradeTemp): boolean => App.phd.god.partRises(sonType),
  checkPhdSingleSuitRp: ({ sonType }: UpgradeTemp): boolean => App.phd.god.suit(sonType).ok,
  // The kind stands in the suit's `p4`, converted because the comparison is strict. No switch is
  // tested here, in contrast to `checkPhdQiRp`.
  checkPhdQiPointByType: (kind: number): boolean =>
    rowsOf(PhantomType.suit).some((suit) => Number(suit.p4) === kind && App.phd.god.suitOrPartRises(suit.sonType)),
  checkPhdQiRp: (): boolean =>
    open(PhantomSwitch.God, PhantomSwitch.Parts) &&
    rowsOf(PhantomType.suit).some(({ sonType }) => App.phd.god.suitOrPartRises(sonType)),

  checkPhdTalentRp: (skill: UpgradeTemp | undefined): boolean => App.phd.god.skill(skill).ok,
  /** A card that can't be opened has no dot either. */
  checkPhdTalentSkillCardRp(card: number): boolean {
    // The card's row gives, in `p1`, the index under which the model lists its skills; one skill
    // with an ok verdict is enough.
    const row = rowOf(PhantomType.skill, card);
    const { god } = App.phd;
    return row !== undefined && god.getTempArrByIndex(Number(row.p1)).some((skill) => god.skill(skill).ok);
  },
  // Naming `phantomChecks` inside its own initialiser works because the body runs only when
  // called, after the constant is set.
  checkPhdTalentSkillRp: (): boolean =>
    open(PhantomSwitch.God, PhantomSwitch.Skills) &&
    App.phd.god.skillCards().some(({ sonType }) => phantomChecks.checkPhdTalentSkillCardRp(sonType)),

  checkPhdDemonRp: (): boolean =>
    open(PhantomSwitch.God, PhantomSwitch.Demon) && unveilingWaits(App.phd.god.getNextTemp()),
  // Either the feature's status or a waiting unveiling is enough, but both count only behind the
  // open switch.
  checkPhdGodsSpaceRp: (): boolean =>
    open(PhantomSwitch.GodsSpace) &&
    (App.openfeatures.getStatus(PhantomSwitch.GodsSpace) || unveilingWaits(App.phd.god.getNextTemp2(GODS_SPACE))),
  /** Of the next power in chains: the gods space comes after the demons. */
  checkPhantomGodRp: (): boolean =>
    App.phd.god.getNextTemp() ? phantomChecks.checkPhdDemonRp() : phantomChecks.checkPhdGodsSpaceRp(),

  // The arrow puts off reading `phantomDot`, which is set up further down from entries of this
  // very table.
  checkPhantomRp: (): boolean => phantomDot.check(),
};

/** The frame's own tabs; others may join them. */
export const phantomDot: RedDot = dotOfChecks(
  [
    phantomChecks.checkPhdAdvanceRp,
    phantomChecks.checkPhantomXianRp,
    phantomChecks.checkPhdQiRp,
    phantomChecks.checkPhdTalentSkillRp,
  ],
  PHANTOM_EVENTS,
);

/**
 * An interface can extend a named type but not a bare `typeof` expression, hence the alias.
 */
type PhantomChecks = typeof phantomChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends PhantomChecks {}
}
