/*
 * Grows dragons and bodies by feeding, and lets bodies learn talents. Both kinds share the same
 * path: a request is checked against the fairy and the row, the new exp is worked out, and settle
 * derives the grade from it, stores both and announces the change. Exp is therefore the source and
 * the grade its result. Talents stand apart, as they cost nothing and ask only for a body's grade.
 */
import { arg, defineServerFeature, ensure, found, on, type Player } from "@sandbox/server/runtime";
import { gradeAtExp, gradeCurves, stepOf } from "@/advance/shared/rules/curves";
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { GoodsReason } from "@/core/goods/protocol";
import { clamp } from "@/engine/math";
import { FairyGrowthRequest, GrowthOp } from "@/fairy/finding/growth/protocol";
import { FED_EXP, itemsToNext } from "@/fairy/finding/growth/rules/fedTracks";
import { Fairy, FairyTrack } from "@/fairy/finding/protocol";
import { conditionTest } from "../../core/conditions";
import { charge, countOf } from "../../core/goods/inventory";
import { ensureGained } from "../finding/fairies";
import { announce, growth } from "./growth";

/**
 * The keys double as field names in the growth record, so a new kind needs a field of the same
 * name there.
 */
const KINDS = {
  dragons: { fairy: Fairy.Dragons, track: FairyTrack.Dragons },
  tenBodies: { fairy: Fairy.TenBodies, track: FairyTrack.TenBodies },
} as const;
type Kind = keyof typeof KINDS;

function rowFor(player: Player, kind: Kind, sonType: number): UpgradeTemp {
  ensureGained(player, KINDS[kind].fairy);
  return found(rowOf(KINDS[kind].track, sonType), "no such dragon or body");
}

/**
 * Takes the new total of exp, not the amount added.
 */
function settle(player: Player, kind: Kind, row: UpgradeTemp, exp: number): void {
  const record = growth.of(player)[kind];
  const grade = gradeAtExp(row, exp);
  record.exps[row.sonType] = exp;
  record.grades[row.sonType] = grade;
  // A dragon's skill rises with its steps, while the talents of a body are learnt.
  if (kind === "dragons") record.skills[row.sonType] = stepOf(row, grade);
  announce(player, kind);
}

function activate(player: Player, kind: Kind, sonType: number): void {
  const row = rowFor(player, kind, sonType);
  // A missing grade or 0 means inactive; activation is what lifts it to 1.
  ensure(!growth.of(player)[kind].grades[sonType], "already active");
  ensure(conditionTest(player)(Number(row.p3), Number(row.p4)), "the condition is not reached");
  // Activation charges no items: it grants exactly the exp that grade 1 takes, so settle arrives
  // at that grade.
  settle(player, kind, row, gradeCurves.needExp(row, 1));
}

/** Feeds what the next grade takes, or whatever is held of it. */
function raise(player: Player, kind: Kind, sonType: number): void {
  const row = rowFor(player, kind, sonType);
  const { grades, exps } = growth.of(player)[kind];
  const [grade, exp] = [grades[sonType] ?? 0, exps[sonType] ?? 0];
  // Grade 0 is refused because feeding can't replace the condition of activation.
  ensure(grade > 0 && grade < row.maxgrade, "can't grow");
  const { tid } = costOf(row);
  // With 3 needed, 5 held feed 3 and 2 held feed 2. With none held it is still 1, so charge is
  // asked for a real price.
  const count = clamp(countOf(player, tid), 1, itemsToNext(row, grade, exp));
  charge(player, [{ tid, count }], GoodsReason.Upgrade);
  settle(player, kind, row, exp + count * FED_EXP);
}

function learn(player: Player, talent: number): void {
  ensureGained(player, Fairy.TenBodies);
  // Here p1 names the body and p2 the grade it must have reached.
  const { p1, p2 } = found(rowOf(FairyTrack.BodyTalents, talent), "no such talent");
  const { grades, skills } = growth.of(player).tenBodies;
  ensure(!skills[talent], "already learnt");
  ensure((grades[Number(p1)] ?? 0) >= Number(p2), "the body has not grown so far");
  // For bodies the skills are keyed by talent and serve as a mark, whereas those of dragons are
  // keyed by dragon and hold a step.
  skills[talent] = 1;
  announce(player, "tenBodies");
}

export default defineServerFeature({
  requests: [
    on(FairyGrowthRequest.dragon, [GrowthOp.Activate, arg.count], (player, _op, dragon) =>
      activate(player, "dragons", dragon),
    ),
    on(FairyGrowthRequest.dragon, [GrowthOp.Raise, arg.count], (player, _op, dragon) =>
      raise(player, "dragons", dragon),
    ),
    on(FairyGrowthRequest.tenBody, [GrowthOp.Activate, arg.count], (player, _op, body) =>
      activate(player, "tenBodies", body),
    ),
    on(FairyGrowthRequest.tenBody, [GrowthOp.Raise, arg.count], (player, _op, body) =>
      raise(player, "tenBodies", body),
    ),
    on(FairyGrowthRequest.tenBody, [GrowthOp.Learn, arg.count], (player, _op, talent) => learn(player, talent)),
  ],
});
