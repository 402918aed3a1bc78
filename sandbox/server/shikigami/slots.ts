/*
 * Lets a player activate, level and step up shikigami slots and choose which card is fielded, and
 * answers star, condition and task lookups about that progress. Requests that spend goods check
 * the switches first, take a verdict from the player's state, hand it to pay, and then field a
 * card or change the shared upgradeInfo and stepInfo records. Whoever writes those records here
 * calls recordsChanged with the record's name afterwards. The lookups further down write nothing
 * and read the same state and records.
 */
import { arg, defineServerFeature, ensure, found, on, type Player } from "@sandbox/server/runtime";
import { gradeAtExp, gradeCurves } from "@/advance/shared/rules/curves";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { Element } from "@/battle/formulas/elements";
import { sumOf } from "@/core/utils/lists";
import { ShadowCondition } from "@/pve/darkShadow/areas/protocol";
import {
  type Grades,
  ShikigamiCondition,
  type ShikigamiRecords,
  ShikigamiRequest,
  ShikigamiSwitch,
  ShikigamiTask,
  SkgmType,
  UseKind,
} from "@/shikigami/model/protocol";
import { cardRow, isSummonType, slotOf } from "@/shikigami/model/rules";
import { pay } from "../advance/shared/CardAccount";
import { feed } from "../advance/shared/feed";
import { conditionTest } from "../core/conditions";
import { countOf } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { ensureOpen } from "../core/switches";
import { field, recordsChanged, shikigami, stateOf } from "./shikigami";

/**
 * The main switch is needed for every slot. A summon slot needs the Summons switch as well, unless
 * the ShadowCondition.Activated test already passes for 1.
 */
function ensureSlotOpen(player: Player, slot: number): void {
  ensureOpen(player, ShikigamiSwitch.Main);
  const hasSummons = conditionTest(player)(ShadowCondition.Activated, 1);
  if (isSummonType(slot) && !hasSummons) ensureOpen(player, ShikigamiSwitch.Summons);
}

/**
 * Payment comes before fielding, so a verdict that pay refuses leaves the fielded card as it was.
 * The card fielded is the one getStarTemp names for the slot, looked up only after paying.
 */
function activate(player: Player, slot: number): void {
  ensureSlotOpen(player, slot);
  found(rowOf(SkgmType.Slot, slot), "no such slot");
  const state = stateOf(player);
  pay(player, state.activateVerdict(slot));
  field(player, found(state.getStarTemp(slot), "no card for the slot").sonType);
}

/**
 * The client sends only a card, and its slot is derived from the card's row. The card needs at
 * least one star and the slot a grade above 0; a grade of 0 is refused with a tip of its own.
 */
function use(player: Player, card: number): void {
  const slot = slotOf(found(cardRow(card), "no such shikigami"));
  const state = stateOf(player);
  ensure(state.getStarByType(card) > 0, "not owned");
  if (state.getGradeByType(slot) === 0) refuseWithTip("shikigami02");
  field(player, card);
}

function levelUp(player: Player, slot: number, untilNext: boolean): void {
  ensureSlotOpen(player, slot);
  const state = stateOf(player);
  // The verdict is reckoned from the goods the player holds now. The untilNext flag is passed on
  // to it, and pay returns the items that feed later turns into experience.
  const verdict = state.levelVerdict(slot, (tid) => countOf(player, tid), untilNext);
  const items = pay(player, verdict);
  const row = found(rowOf(SkgmType.Slot, slot), "no such slot");
  const record = found(shikigami.of(player).upgradeInfo[slot], "not activated");

  // The highest grade depends on the slot's current step, so stepping up is what moves this limit.
  const top = state.getMaxGradeByPosStep(state.getShikigmiStep(slot), slot);
  // The curves count grades from 0 while the record counts from 1, hence the minus one here and
  // the plus one below. A record at grade 1 asks for the stage cost of 0.
  const gained = feed(player, SkgmType.Slot, items, gradeCurves.addStageCost_skgm(row, record.grade - 1));
  // Experience beyond the limit is cut off. With a top of 10 the cap is needExp(row, 9); if
  // gradeAtExp gives 9 there, the stored grade becomes 10 and no further feeding lifts it.
  record.gp = Math.min(record.gp + gained, gradeCurves.needExp(row, top - 1));
  record.grade = 1 + gradeAtExp(row, record.gp);
  recordsChanged(player, "upgradeInfo");
}

/**
 * Pays for the next step and stores the current one plus one, so a slot at step 2 is written as 3.
 * The grade stays untouched; only its limit in levelUp is affected.
 */
function stepUp(player: Player, slot: number): void {
  ensureSlotOpen(player, slot);
  const state = stateOf(player);
  pay(
    player,
    state.stepVerdict(slot, (tid) => countOf(player, tid)),
  );
  shikigami.of(player).stepInfo[slot] = state.getShikigmiStep(slot) + 1;
  recordsChanged(player, "stepInfo");
}

/**
 * The slot is fixed when the condition is registered, and the player arrives at each evaluation.
 * The elements Shadow and Light serve directly as slot numbers below.
 */
const cardsOf = (slot: number) => (player: Player) => stateOf(player).getAllActiveSubByType(slot).length;

/**
 * One level for each slot row, including slots at level 0, so that the tasks can both count and
 * add them up.
 */
const slotLevels = (player: Player): number[] =>
  rowsOf(SkgmType.Slot).map(({ sonType }) => stateOf(player).getGradeByType(sonType));

/** The tracks that a task can ask for. */
const TRACKS: Readonly<Record<number, (records: ShikigamiRecords) => Grades>> = {
  [SkgmType.Card]: ({ upstarInfo }) => upstarInfo,
  [SkgmType.TalentSkill]: ({ skgmSkillInfo }) => skgmSkillInfo,
  [SkgmType.Artifact]: ({ treasureInfo }) => treasureInfo,
  // Only the stars count for this track; the infusion grades kept in the same record are left out.
  [SkgmType.Treasure]: ({ skgTreasure }) => skgTreasure.stars,
  [SkgmType.Hongmeng]: ({ hongmengInfo }) => hongmengInfo,
};

/**
 * A level request carries 0 or 1, which becomes the untilNext flag. The use request is registered
 * once for each value of UseKind, and the kind is then dropped because the card alone determines
 * the slot.
 */
export default defineServerFeature({
  requests: [
    on(ShikigamiRequest.activate, [arg.natural], activate),
    on(ShikigamiRequest.level, [arg.natural, arg.oneOf([0, 1])], (player, slot, untilNext) =>
      levelUp(player, slot, untilNext === 1),
    ),
    on(ShikigamiRequest.step, [arg.natural], stepUp),
    ...Object.values(UseKind).map((kind) =>
      on(ShikigamiRequest.use, [kind, arg.natural, arg.natural], (player, _kind, card) => use(player, card)),
    ),
  ],
  cardStars: {
    [SkgmType.Slot]: (player, slot) => stateOf(player).getGradeByType(slot),
    [SkgmType.Step]: (player, slot) => stateOf(player).getShikigmiStep(slot),
    [SkgmType.TalentSkill]: (player, slot) => stateOf(player).getTalentGrade(slot),
    [SkgmType.Talent]: (player, talent) => stateOf(player).getTalentStep(talent),
    [SkgmType.Hongmeng]: (player, card) => stateOf(player).getHongmengGrade(card),
  },
  conditions: {
    [ShikigamiCondition.Star]: (player, card) => stateOf(player).getStarByType(Number(card)),
    [ShikigamiCondition.ShadowCards]: cardsOf(Element.Shadow),
    [ShikigamiCondition.LightCards]: cardsOf(Element.Light),
    // Conditions answer with numbers, so a yes or no is turned into 1 or 0.
    [ShikigamiCondition.SpentCard]: (player, card) => Number(stateOf(player).isSpent(Number(card))),
    [ShikigamiCondition.SpentSubstitute]: (player, quality) => Number(stateOf(player).isQualitySpent(Number(quality))),
  },
  taskProgress: {
    // Levels of 3, 0 and 5 count as two slots here and add up to 8 in the Levels task below.
    [ShikigamiTask.Slots]: (player) => slotLevels(player).filter((level) => level > 0).length,
    [ShikigamiTask.Levels]: (player) => sumOf(slotLevels(player), (level) => level),
    // Adds up the grades of the track that tar selects: two cards with 2 and 3 stars give 5. A
    // missing tar counts as 0, and a number that TRACKS does not hold gives a sum of 0 instead of
    // an error.
    [ShikigamiTask.Grades]: (player, { tar = 0 }) =>
      sumOf(Object.values(TRACKS[tar]?.(shikigami.of(player)) ?? {}), (grade) => grade),
    [ShikigamiTask.Fielded]: (player, { tar = 0 }) =>
      Number(Object.values(shikigami.of(player).upgradeInfo).some(({ s }) => s === tar)),
  },
});
