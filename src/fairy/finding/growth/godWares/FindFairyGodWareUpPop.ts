/*
 * Supplies the god ware side of a shared popup for things that rise by grades and by steps. The
 * base class draws from what look returns and calls rise for an upgrade; this class adds the name
 * picture and the figure. Grades are read from the ware's own record and steps from a second
 * record with the same sonType, so power, god force and skill are put together from both. rise
 * only sends a request, and the event named in the constructor reports the result.
 */
import { capOf, levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { ComConst } from "@/core/utils/ComConst";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { FairyTrack } from "../../protocol";
import { growthIcons } from "../growthArt";
import { GrowthOp } from "../protocol";
import { godWares, riseCost } from "../rules/steppedTracks";
import { type SteppedLook, SteppedUpPop } from "../stepped/SteppedUpPop";

/** Its feet are at the figure's origin. */
const FOOT = 110;

/** The forge of a god ware. */
export class FindFairyGodWareUpPop extends SteppedUpPop {
  private readonly figure = this.parts.stage.addChild(new FigureView().set({ y: FOOT }));

  constructor() {
    super("FindFairyGodWareUpPop", GEvent.FIND_FAIRY_GOD_WARE);
  }

  protected override updateView(): void {
    // The base draws the common parts first; name picture and figure are not part of SteppedLook
    // and so are added here.
    super.updateView();
    const { row } = this;
    if (!row) return;
    this.parts.nameImg.source = growthIcons.getFindGodWareName(row.icon ?? 0);
    this.figure.updatePart(row.modulstr ?? "", AvatarConsts.PART_WEAPON);
  }

  protected override look(row: UpgradeTemp): SteppedLook {
    const { sonType } = row;
    const steps = rowOf(FairyTrack.GodWareSteps, sonType);
    // Grade and step are two separate counts of the same ware; one does not follow from the other.
    const growth = { grade: App.ff.getGodWareGradeBySub(sonType), step: App.ff.getGodWareStepBySub(sonType) };
    // At step 0 the values of step 1 are taken, and the skill below uses the same lower bound, so
    // a sleeping ware previews one and the same step throughout.
    const ofStep = levelAttrs(steps, Math.max(1, growth.step));
    return {
      growth,
      // A sleeping one shows what it will give.
      power: growth.step > 0 ? App.ff.getGodWareCap(sonType) : capOf(ofStep),
      godForce: (levelAttrs(row, growth.grade)?.god_force ?? 0) + (ofStep?.god_force ?? 0),
      skill: skillOf(steps, Math.max(1, growth.step)),
      cost: riseCost(godWares, sonType, growth),
    };
  }

  protected override rise({ sonType }: UpgradeTemp, isStep: boolean): void {
    // One message serves both kinds of rise; only the operation tells a step from a grade.
    FindFairyMsgProxy.godWareUpgrade(isStep ? GrowthOp.Step : GrowthOp.Raise, sonType);
  }
}

/** The skill's name and words stand in a record of their own. */
function skillOf(steps: UpgradeTemp | undefined, step: number): SteppedLook["skill"] {
  if (!steps) return undefined;
  // The record's id is attrid2 plus the step: with attrid2 at 500, step 3 reads record 503. Its
  // desc is split into name and words; if record or desc is missing, both fall back to empty
  // strings.
  const [name = "", desc = ""] = (TemplateManager.getAttriTempsById((steps.attrid2 ?? 0) + step)?.desc ?? "").split(
    ComConst.SPL2,
  );
  const title = `${name} ${Language.getString("public105", step)}`;
  // Without a name there is no skill to show, so undefined is returned, as for a missing step
  // record.
  return name ? { icon: growthIcons.getFindGodWareSkill(steps.sonType), name: title, desc } : undefined;
}
