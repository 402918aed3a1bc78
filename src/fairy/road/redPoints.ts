/*
 * Decides when the road's red dots light up, and names the events after which they have to be
 * checked again. The checks build on one another, from a single slot or skill up to a piece, a
 * group and a whole button. Whether something can be done is left to the verdicts in
 * `App.fairyroad.can`, so a dot follows the same rules as the action it points to.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import type { RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { RoadSwitch } from "./protocol";
import { equipPiece, equipPieces, magicOf, magicSlots } from "./rules/bodyEquip";
import { bodySkill, skillGroups, skillsOfGroup } from "./rules/bodySkills";

export const ROAD_EVENTS: readonly EventName[] = ["FAIRY_ROAD_STEP", ...HELD_COUNT_EVENTS];
export const EQUIP_EVENTS: readonly EventName[] = ["FAIRY_ROAD_EQUIP", ...HELD_COUNT_EVENTS];
/**
 * Includes the rebirth event because the verdict on a skill also takes the player's rebirth grade.
 */
export const SKILL_EVENTS: readonly EventName[] = ["FAIRY_ROAD_SKILL", "REVOLVELIFE_UPDATE", ...HELD_COUNT_EVENTS];

/**
 * A function, so that the manager is looked up at each check and not while this module loads.
 */
const road = () => App.fairyroad;

/** Whether an open and empty slot of the piece can be filled. */
function checkFairyMagicSingleRed(sonType: number, slot: number): boolean {
  const piece = equipPiece(sonType);
  // A filled slot gives no dot even if the player could pay to draw again. For an unknown piece
  // the verdict is a refusal, so the check returns false.
  return magicOf(road().equipInfo, sonType, slot) === 0 && road().can.enchant(piece, slot).ok;
}

function checkFairyRoadBodyRed(sonType: number): boolean {
  const piece = equipPiece(sonType);
  if (!piece) return false;
  return (
    road().can.raiseEquip(piece).ok || magicSlots(piece).some((_, slot) => checkFairyMagicSingleRed(sonType, slot))
  );
}

/**
 * The row alone decides; the son type is there only for callers that pass both.
 */
const checkFRBSkillBtnRed = (_sonType: number, row: UpgradeTemp | undefined): boolean => road().can.raiseSkill(row).ok;

/** The son type stands for its group. */
function checkFRTopBtnRed(sonType: number): boolean {
  // An unknown son type yields no group and so no dot. Otherwise one skill that can be raised is
  // enough to light the group.
  const group = bodySkill(sonType);
  return group !== undefined && skillsOfGroup(group).some((row) => checkFRBSkillBtnRed(row.sonType, row));
}

/**
 * The keys become the names under which the checks are registered and typed in `RedPointChecks`,
 * so renaming one changes what callers must ask for.
 */
export const roadChecks = {
  checkFairyMagicSingleRed,
  checkFairyRoadBodyRed,
  checkFRBSkillBtnRed,
  checkFRTopBtnRed,
  checkFRBodySkillRed: whileOpen(RoadSwitch.BodySkills, () =>
    skillGroups().some(({ sonType }) => checkFRTopBtnRed(sonType)),
  ),
  /** The button of the body equipment. */
  checkFRBodyEquipRed: (): boolean =>
    road().can.raiseStar().ok || equipPieces().some(({ sonType }) => checkFairyRoadBodyRed(sonType)),
  /** Whether the player can join, train or take a step. */
  checkFRAdvanceRed: (): boolean => road().fairyRoadType === 0 || road().can.advance().ok,
};

export const talentDot: RedDot = { check: roadChecks.checkFRBodySkillRed, events: SKILL_EVENTS };
