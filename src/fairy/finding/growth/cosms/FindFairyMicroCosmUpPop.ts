/*
 * Tells the stepped popup how one microcosm looks and how it rises. The masType of the row decides
 * throughout: it picks the big or the small look, the condition for rising and the request that is
 * sent. Both looks read the present growth from App.ff and show the values of step 1 for a
 * microcosm that is still at step 0.
 */
import { capOf, levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { image } from "@/engine";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { FairyTrack } from "../../protocol";
import { skillAt, skillIconOf } from "../fed/views/gradedSkill";
import { growthIcons } from "../growthArt";
import { BIG_COSM, CosmOp, GrowthOp } from "../protocol";
import { bigCosmCost, COSMS_IN_RING, microCosms, riseCost } from "../rules/steppedTracks";
import { type SteppedLook, SteppedUpPop } from "../stepped/SteppedUpPop";

/** The forge of a microcosm, or of the big one. */
export class FindFairyMicroCosmUpPop extends SteppedUpPop {
  /**
   * Field values are set right after the base constructor returns. The parts must exist by then,
   * and updateView must not run earlier, or the ball would still be undefined.
   */
  private readonly ball = this.parts.stage.addChild(image({ horizontalCenter: 0, verticalCenter: 0 }));

  constructor() {
    super("FindFairyMicroCosmUpPop", GEvent.FIND_FAIRY_MICRO_COSM);
  }

  protected override updateView(): void {
    super.updateView();
    const { row } = this;
    if (row) this.ball.source = growthIcons.getMicroCosmBall(row.masType, row.sonType);
  }

  protected override look(row: UpgradeTemp): SteppedLook {
    return row.masType === FairyTrack.BigMicroCosm ? bigLook(row) : smallLook(row);
  }

  /**
   * The big microcosm may reach a step only when the whole ring stands at that step or above: to
   * go from 2 to 3 it needs COSMS_IN_RING small ones at step 3 or more. Small ones are not held
   * back here. The tip names the step they must reach, and shows only if the caller wants it.
   */
  protected override canRise(withTip: boolean): boolean {
    const next = App.ff.getMicroCosmBigStep() + 1;
    const waits = this.row?.masType === FairyTrack.BigMicroCosm && App.ff.getMicroCosmCntByStep(next) < COSMS_IN_RING;
    if (waits && withTip) showTip("ff_42", next);
    return !waits;
  }

  /**
   * The big one knows only steps, so isStep does not matter for it.
   */
  protected override rise({ masType, sonType }: UpgradeTemp, isStep: boolean): void {
    if (masType === FairyTrack.BigMicroCosm) FindFairyMsgProxy.microCosmUpgrade(CosmOp.Big, BIG_COSM);
    else FindFairyMsgProxy.microCosmUpgrade(isStep ? GrowthOp.Step : GrowthOp.Raise, sonType);
  }
}

/**
 * The name counts step 0 as 1, while the lookup of the skill and its icon get the step as it is.
 * Without a row or a skill the answer is undefined.
 */
function skillOf(row: UpgradeTemp | undefined, step: number): SteppedLook["skill"] {
  const skill = row && skillAt(row, step);
  if (!skill) return undefined;
  const name = `${skill.name} ${Language.getString("ff_41", Math.max(1, step))}`;
  return { icon: skillIconOf(row, step), name, desc: skill.desc ?? "" };
}

/** A sleeping one shows what it will give. */
function bigLook(row: UpgradeTemp): SteppedLook {
  const step = App.ff.getMicroCosmBigStep();
  const ofStep = levelAttrs(row, Math.max(1, step));
  return {
    growth: { grade: 0, step },
    power: step > 0 ? App.ff.getMicroCosmCap(true) : capOf(ofStep),
    godForce: ofStep?.god_force ?? 0,
    skill: skillOf(row, step),
    desc: Language.getString("ff_46"),
    cost: bigCosmCost(step),
    stepsOnly: true,
  };
}

function smallLook(row: UpgradeTemp): SteppedLook {
  const { sonType } = row;
  // Grades and steps of one microcosm lie in two rows with the same sonType: the row passed in
  // holds the grades, this one the steps.
  const steps = rowOf(FairyTrack.MicroCosmSteps, sonType);
  const growth = { grade: App.ff.getMicroCosmGradeBySub(sonType), step: App.ff.getMicroCosmStepBySub(sonType) };
  const ofStep = levelAttrs(steps, Math.max(1, growth.step));
  return {
    growth,
    power: growth.step > 0 ? App.ff.getMicroCosmCap(false, sonType) : capOf(ofStep),
    godForce: (levelAttrs(row, growth.grade)?.god_force ?? 0) + (ofStep?.god_force ?? 0),
    skill: skillOf(steps, growth.step),
    desc: Language.getString(`ff_45_${sonType}`),
    cost: riseCost(microCosms, sonType, growth),
  };
}
