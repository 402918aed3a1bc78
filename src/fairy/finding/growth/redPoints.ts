/*
 * Answers whether the player can raise, learn, take or challenge something right now. Checks of a
 * single row combine the pushed growth with the row's price or threshold; the exported record adds
 * checks of whole tracks, which pass as soon as one row does. Nothing is stored here, so an answer
 * holds only until the next change of state and has to be asked for again. The rules written out
 * as functions also demand that the fairy they belong to has a star.
 */
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { CampType } from "@/pve/campaign/camps";
import { Fairy, FairySwitch, FairyTrack } from "../protocol";
import { bodyKind, canGrow, dragonKind } from "./fed/FedKind";
import { elementDamage } from "./rules/elementDamage";
import { talentsOf } from "./rules/fedTracks";
import { canTakeOutput } from "./rules/idleOutput";
import { thresholdOf } from "./rules/levels";
import { bigCosmCost, COSMS_IN_RING, godWares, microCosms, riseCost } from "./rules/steppedTracks";

const has = (fairy: Fairy): boolean => App.ff.getStarGrade(fairy) > 0;
/**
 * An undefined cost means that nothing can be bought, as at the top grade. It has to count as no,
 * not as free.
 */
const canPay = (cost: GoodsAmount | undefined): boolean =>
  cost !== undefined && App.goods.checkCostEnough(cost.tid, cost.count);

const checkSingDragonRp = (dragon: UpgradeTemp): boolean => canGrow(dragonKind, dragon);
const checkFFTenBodyUpRp = (body: UpgradeTemp): boolean => canGrow(bodyKind, body);

/** Whether a body has a talent to learn. */
function checkFFTenBodySkillRp(body: UpgradeTemp): boolean {
  const grade = App.ff.getTenAvatarBySub(body.sonType);
  if (!has(Fairy.TenBodies) || grade === 0) return false;
  // A talent can be learnt once, while its own grade is 0, and from the body's grade in `p2` on:
  // with a `p2` of 30, grade 29 fails and 30 passes. A body without talents gives false.
  return talentsOf(body).some(({ sonType, p2 }) => App.ff.getTenAvatarSkill(sonType) === 0 && grade >= Number(p2));
}

function checkOneFFFiveRayRp(ray: UpgradeTemp): boolean {
  const need = thresholdOf(ray, App.ff.getFiveRayGradeBySub(ray.sonType));
  // A threshold of 0 stands for no further rise, so it must be ruled out before the comparison.
  // With thresholds 100 and 200, a ray at grade 1 asks for 200.
  return has(Fairy.FiveRays) && need > 0 && PrivilegeHelp.checkReachByCondType(Number(ray.p3), need);
}

function checkOneFFGodRuleRp(rule: UpgradeTemp): boolean {
  const need = thresholdOf(rule, App.ff.getGodRuleGradeBySub(rule.sonType));
  // Without `need > 0`, a rule at its top grade would pass for everyone, since any damage of 0 or
  // more reaches 0.
  return has(Fairy.GodRules) && need > 0 && elementDamage(App.player.playerAttrsInfo, rule) >= need;
}

function checkOneGodWareRp(ware: UpgradeTemp | undefined): boolean {
  if (!ware || !has(Fairy.GodWares)) return false;
  const { sonType } = ware;
  const growth = { grade: App.ff.getGodWareGradeBySub(sonType), step: App.ff.getGodWareStepBySub(sonType) };
  // `riseCost` decides by itself whether a grade or a step is due. In blocks of ten, grade 7 at
  // step 1 is priced as a grade and grade 10 at step 1 as a step.
  return canPay(riseCost(godWares, sonType, growth));
}

function checkOneMicroCosmRp(cosm: UpgradeTemp | undefined): boolean {
  if (!cosm || !has(Fairy.MicroCosms)) return false;
  const { sonType } = cosm;
  const growth = { grade: App.ff.getMicroCosmGradeBySub(sonType), step: App.ff.getMicroCosmStepBySub(sonType) };
  return canPay(riseCost(microCosms, sonType, growth));
}

function checkBigMicroCosmRp(): boolean {
  const step = App.ff.getMicroCosmBigStep();
  // The count is asked for the step that the big one would reach: to go from 2 to 3, it takes six
  // for step 3. At its top `bigCosmCost` is undefined, and `canPay` then says no.
  return has(Fairy.MicroCosms) && App.ff.getMicroCosmCntByStep(step + 1) >= COSMS_IN_RING && canPay(bigCosmCost(step));
}

const checkMicroCosmTimeRp = (): boolean =>
  has(Fairy.MicroCosms) && canTakeOutput(App.ff.getMicroCosmTime(), App.clock.serverSecond);

/** Whether the next floor is within the player's power or, once all are passed, a sweep is left. */
function checkFFStarOceanRp(): boolean {
  const [camp] = App.campaign.getCampsByType(CampType.StarOcean);
  if (!has(Fairy.GodWares) || !camp) return false;
  const { l_: floor, hl_: best, c_: sweeps } = App.ff.starOceanInfo;
  const top = Number(camp.sp8);
  // From here on neither the present floor nor the power matters, only the sweeps.
  if (best >= top) return sweeps > 0;
  // Power equal to the need is enough.
  return floor < top && App.player.totalCap >= App.campaign.getCapOfFairyStar(camp, floor);
}

export const growthChecks = {
  checkSingDragonRp,
  // `some` also passes the index, which a check with one parameter ignores. A second parameter on
  // a check handed over like this would receive it.
  checkFindFairyDragonRp: (): boolean => rowsOf(FairyTrack.Dragons).some(checkSingDragonRp),
  checkFFTenBodyUpRp,
  checkFFTenBodySkillRp,
  checkFindFairyTenBodyRp: (): boolean =>
    rowsOf(FairyTrack.TenBodies).some((body) => checkFFTenBodyUpRp(body) || checkFFTenBodySkillRp(body)),
  checkOneFFFiveRayRp,
  checkFFFiveRayRp: (): boolean => rowsOf(FairyTrack.FiveRays).some(checkOneFFFiveRayRp),
  checkOneFFGodRuleRp,
  checkFFGodRuleRp: (): boolean => rowsOf(FairyTrack.GodRules).some(checkOneFFGodRuleRp),
  checkOneGodWareRp,
  checkFFGodWareRp: (): boolean => rowsOf(FairyTrack.GodWares).some(checkOneGodWareRp),
  checkOneMicroCosmRp,
  checkBigMicroCosmRp,
  checkMicroCosmTimeRp,
  checkFFMicroCosmRp: (): boolean =>
    checkBigMicroCosmRp() || checkMicroCosmTimeRp() || rowsOf(FairyTrack.MicroCosms).some(checkOneMicroCosmRp),
  checkFFStarOceanRp: whileOpen(FairySwitch.StarOcean, checkFFStarOceanRp),
};
