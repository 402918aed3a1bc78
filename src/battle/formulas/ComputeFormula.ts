import { getSoulCrystalAttri, getSoulCrystalYear } from "@/core/attributes/soulCrystal";
import { allyAmounts } from "./allyAmounts";
import { checks } from "./checks";
import { computeSkill } from "./computeSkill";
import { factors } from "./factors";
import { foeFormulas } from "./foeAttributes";
import { hitPipeline } from "./hitPipeline";
import { milli } from "./milli";
import { mirrorMustwin } from "./mirrorMustwin";
import { roleAmounts } from "./roleAmounts";

const battleFormulas = {
  milli,
  ...hitPipeline,
  ...checks,
  ...factors,
  ...roleAmounts,
  ...allyAmounts,
  ...foeFormulas,
  computeSkill,
  mirrorMustwin,
  getSoulCrystalAttri,
  getSoulCrystalYear,
};
type BattleFormulas = typeof battleFormulas;

/**
 * The game's formulas by name. A feature writes its own in `rules.ts`, for the sandbox too, and adds them in `register`:
 *
 *     declare module "@/battle/formulas/ComputeFormula" { interface Formulas { modelUpStar: typeof modelUpStar } }
 *     addFormulas({ modelUpStar });
 */
export interface Formulas extends BattleFormulas {}

export const ComputeFormula = battleFormulas as Formulas;

export function addFormulas(formulas: Partial<Formulas>): void {
  const taken = Object.keys(formulas).find((name) => name in ComputeFormula);
  if (taken) throw new Error(`The formula "${taken}" is added twice`);
  Object.assign(ComputeFormula, formulas);
}
