/*
 * Handles the one legend weapon of a player: awakening, feeding, breaking through, souls, looks
 * and name. Apart from renaming, a request goes through a common step that asks the shared rules
 * for a verdict, pays its cost and arranges for the records to be sent at the commit. The handler
 * then writes the new values into those records. Attributes, card stars, chat and profile read
 * from the same records, while residents get a weapon worked out from their hours of play.
 */
import { inOneRecord } from "@sandbox/server/advance/shared/inOneRecord";
import { arg, defineServerFeature, ensure, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { GRADES_PER_STEP } from "@/advance/shared/rules/curves";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import { CommonPush } from "@/core/common/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sumOf } from "@/core/utils/lists";
import { emptyLegendRecords, LegendWeapon, weaponRow } from "@/cultivation/legendWeapon/LegendWeapon";
import {
  FeedMode,
  LEGEND_WEAPON_SWITCH,
  LegendOp,
  LegendPush,
  LegendRequest,
  LegendTrack,
  MOST_NAME_LENGTH,
  WEAPON_RENAMED,
} from "@/cultivation/legendWeapon/protocol";
import { isWeaponName } from "@/cultivation/legendWeapon/weaponName";
import type { ShownWeapon } from "@/social/chat/ChatVO";
import type { OtherPlayerInfo } from "@/social/profile/OtherPlayerVo";
import { isCleanText } from "../../platform/isCleanText";
import { pay } from "../advance/shared/CardAccount";
import { starRaised } from "../advance/shared/cardOperations";
import { countOf } from "../core/goods/inventory";
import { refreshPower } from "../core/player/power";
import { ensureOpen } from "../core/switches";
import { isResident } from "../social/people/people";
import type { Resident } from "../social/people/Resident";

/**
 * A resident reaches the top step of 6 after 48 hours, and more hours add nothing.
 */
const HOURS_A_STEP = 8;
const TOP_RESIDENT_STEP = 6;

export const legendWeapons = playerRecord("legendWeapon", emptyLegendRecords);

/**
 * A fresh wrapper around the player's saved records, so writing to weapon.records changes what is
 * kept. Goods are counted through a function, so the wrapper holds no number that a payment could
 * make stale.
 */
const weaponOf = (player: Player) => new LegendWeapon(legendWeapons.of(player), (tid) => countOf(player, tid));

function pushWeapon(player: Player): void {
  const weapon = weaponOf(player);
  // Its result is dropped, so it is called for its effect on the weapon, and must come before the
  // records are sent.
  weapon.rate();
  const { lwMainInfo, lwGradeInfo, lwStepInfo, weaponSoulInfo } = weapon.records;
  player.push(LegendPush.main, lwMainInfo);
  player.push(LegendPush.grade, lwGradeInfo);
  player.push(LegendPush.step, lwStepInfo);
  player.push(LegendPush.souls, weaponSoulInfo);
}

/** Charges for something done to the weapon, whose records and power follow. */
function act(player: Player, verdictOf: (weapon: LegendWeapon) => Verdict): { weapon: LegendWeapon; items: number } {
  ensureOpen(player, LEGEND_WEAPON_SWITCH);
  const weapon = weaponOf(player);
  // Handlers write their changes after this function has returned. Pushed here at once, the
  // records would still show the old values.
  player.beforeCommit(pushWeapon);
  refreshPower(player);
  // The verdict is reached before the payment. The number of items paid goes back to the caller,
  // as awakening adds it to its progress.
  return { weapon, items: pay(player, verdictOf(weapon)) };
}

function activate(player: Player): void {
  const { weapon, items } = act(player, (each) => each.activate());
  const { lwMainInfo } = weapon.records;
  const row = weaponRow();
  // Progress is kept between requests. At a cost of 50, the first 30 pieces are stored, and a
  // further 20 complete it.
  lwMainInfo.exp_1 = weapon.getWeaponActPro() + items;
  // Short of the cost, the new progress is still sent, as the push was arranged beforehand.
  if (!row || lwMainInfo.exp_1 < costOf(row).count) return;
  lwMainInfo.grd_1 = 1;
  // Emitted after the grade is set, so that listeners who look at the weapon find it awakened.
  starRaised.emit(player, row.masType, row.sonType, 1);
}

/** The server works out for itself what a one-key feeding takes. */
function feed(player: Player, tid?: number): void {
  // Filled from inside the callback, since the cost is known there and act hands back a mere
  // number of items, which says nothing of their worth.
  let exp = 0;
  const { weapon } = act(player, (each) => {
    const verdict = each.feed(tid);
    // A refused verdict has no cost to add up. It is passed on as it is, for the payment to deal
    // with.
    const cost = verdict.ok ? verdict.cost : [];
    // Each goods is worth its p1 in experience: 3 of a food with p1 20 add 60. Goods without a p1
    // add nothing.
    exp = sumOf(cost, (goods) => goods.count * (TemplateManager.getGoodsTempsById(goods.tid)?.p1 ?? 0));
    return verdict;
  });
  const { lwGradeInfo } = weapon.records;
  // Must be stored before the grade is worked out, because reachedGrade takes no argument and goes
  // by the weapon's state.
  lwGradeInfo.exp_1 = weapon.getCurExp() + exp;
  lwGradeInfo.grd_1 = weapon.reachedGrade();
}

function breakThrough(player: Player): void {
  const { weapon } = act(player, (each) => each.breakThrough());
  const { lwStepInfo, lwGradeInfo } = weapon.records;
  lwStepInfo.grd_1 = weapon.getCurStep() + 1;
  // Worked out again after the step is raised, so that the new step counts for the grade.
  lwGradeInfo.grd_1 = weapon.reachedGrade();
}

/**
 * One picture of the weapon for both chat and profile, so the two cannot disagree. The star is
 * fixed at 1, the same value that awakening sets.
 */
function shownWeapon(player: Player): ShownWeapon {
  const weapon = weaponOf(player);
  return {
    star: 1,
    grade: weapon.getCurGrade(),
    step: weapon.getCurStep(),
    cap: weapon.getTotalCap(),
    index: weapon.getWeaponAvatarIndex(),
    name: weapon.getWeaponName(),
    ws: weapon.soulGrades(),
  };
}

/** Residents awaken theirs after some hours of play, and raise it at this pace. */
function residentsWeapon({ progress }: Resident): Partial<OtherPlayerInfo> {
  // After 20 hours this gives step 2 with the grades of one full step. Under 8 hours the step is
  // 0, and no weapon is shown.
  const step = Math.min(TOP_RESIDENT_STEP, Math.floor(progress.hours / HOURS_A_STEP));
  return step > 0 ? { lw: { grade: GRADES_PER_STEP * (step - 1), step, index: 1 } } : {};
}

export default defineServerFeature({
  requests: [
    on(LegendRequest.weapon, [LegendOp.Activate, 1, 0, null], activate),
    on(LegendRequest.weapon, [LegendOp.Step, 1, 0, null], breakThrough),
    on(LegendRequest.weapon, [LegendOp.Feed, 1, FeedMode.One, arg.list(arg.count), 1], (player, ...[, , , goods]) =>
      feed(player, goods[0]),
    ),
    on(LegendRequest.weapon, [LegendOp.Feed, 1, FeedMode.OneKey, arg.list(arg.count)], (player) => feed(player)),
    on(LegendRequest.weapon, [LegendOp.Look, 1, arg.count, null], (player, _op, _sonType, index) => {
      // The verdict and the payment come first, so a look that is refused there is not stored.
      act(player, (weapon) => weapon.wear(index)).weapon.records.lwMainInfo.umk = index;
    }),
    on(LegendRequest.weapon, [LegendOp.Rename, 1, 0, arg.text(MOST_NAME_LENGTH)], (player, ...[, , , name]) => {
      // Renaming does not go through act: it costs nothing and leaves the power alone, so the name
      // and a result are pushed directly.
      const { records } = weaponOf(player);
      // An unawakened weapon, a badly formed name and an unfit text share one message, so the
      // client cannot tell them apart by it.
      ensure(weaponOf(player).isActWeapon() && isWeaponName(name) && isCleanText(name), "not a name");
      records.lwMainInfo.name = name;
      player.push(LegendPush.renamed, { name });
      player.push(CommonPush.operateResult, { c: WEAPON_RENAMED, r: 1 });
    }),
    on(LegendRequest.raiseSoul, [null, arg.count], (player, _, soul) => {
      const { weapon } = act(player, (each) => each.soul(soul));
      // Souls lie in one record under numbered keys: raising soul 2 from nothing sets grd_2 to 1.
      weapon.records.weaponSoulInfo[`grd_${soul}`] = weapon.getWeaponSoulGrade(soul) + 1;
    }),
  ],
  attributes: (player) => [inOneRecord(weaponOf(player).attrs())],
  cardStars: {
    // The weapon has no stars beyond being awakened, so this is 0 or 1.
    [LegendTrack.Weapon]: (player) => Number(weaponOf(player).isActWeapon()),
    [LegendTrack.Grade]: (player) => weaponOf(player).getCurGrade(),
    [LegendTrack.Step]: (player) => weaponOf(player).getCurStep(),
    [LegendTrack.Soul]: (player, soul) => weaponOf(player).getWeaponSoulGrade(soul),
  },
  chatShows: {
    [LegendTrack.Weapon]: (player) => ({ cap: weaponOf(player).getTotalCap(), lw: shownWeapon(player) }),
  },
  profile(person) {
    // Residents must be sorted out first, as the wrapper below needs a real player's records.
    if (isResident(person)) return residentsWeapon(person);
    // Without an awakened weapon the field is left out altogether instead of being sent empty.
    return weaponOf(person).isActWeapon() ? { lw: shownWeapon(person) } : {};
  },
  onLogin: pushWeapon,
});
