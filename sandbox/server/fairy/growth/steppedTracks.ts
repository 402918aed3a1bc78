/*
 * Raises god wares and microcosms, whose growth alternates between grades and steps, and runs the
 * big microcosm, which gathers output over time. The small tracks share `rise`, with a flag
 * telling which of the two the client asked for. The big one rises on the steps of the small ones
 * and keeps its level and the start of its gathering in the same record. Goods are charged before
 * a level is written, and `announce` comes last because it reads the new state.
 */
import { arg, defineServerFeature, ensure, found, on, type Player } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import { BIG_COSM, CosmOp, FairyGrowthRequest, GrowthOp } from "@/fairy/finding/growth/protocol";
import { canTakeOutput, outputOf } from "@/fairy/finding/growth/rules/idleOutput";
import {
  bigCosmCost,
  COSMS_IN_RING,
  godWares,
  isStepDue,
  microCosms,
  riseCost,
} from "@/fairy/finding/growth/rules/steppedTracks";
import { Fairy } from "@/fairy/finding/protocol";
import { charge, give } from "../../core/goods/inventory";
import { giveOrMail } from "../../social/mail/mail";
import { ensureGained } from "../finding/fairies";
import { announce, growth } from "./growth";

const KINDS = {
  godWares: { fairy: Fairy.GodWares, track: godWares },
  microCosms: { fairy: Fairy.MicroCosms, track: microCosms },
} as const;

/** Takes the step or the grade that is due, if that is what was asked for. */
function rise(player: Player, kind: keyof typeof KINDS, sonType: number, wantsStep: boolean): void {
  const { fairy, track } = KINDS[kind];
  ensureGained(player, fairy);
  const { grades, steps } = growth.of(player)[kind];
  const now = { grade: grades[sonType] ?? 0, step: steps[sonType] ?? 0 };
  // The request must name the move that is due. With a step due, a Raise compares true with false
  // and is refused with "a step is due", so nobody pays for the other kind of move by mistake.
  ensure(isStepDue(now) === wantsStep, wantsStep ? "no step is due" : "a step is due");
  // If there is no cost, `found` stops the move before anything is charged or stored.
  charge(player, [found(riseCost(track, sonType, now), "can't rise")], GoodsReason.Upgrade);
  if (wantsStep) steps[sonType] = now.step + 1;
  else grades[sonType] = now.grade + 1;
  announce(player, kind);
}

function raiseBig(player: Player): void {
  ensureGained(player, Fairy.MicroCosms);
  const record = growth.of(player).microCosms;
  const next = record.big + 1;
  // Small microcosms are keyed by `index + 1`. With `big` at 2, `next` is 3, so the whole ring
  // must stand at step 3 or higher; a missing one counts as 0.
  const ready = sequence(COSMS_IN_RING).filter((index) => (record.steps[index + 1] ?? 0) >= next);
  ensure(ready.length === COSMS_IN_RING, "the small microcosms have not come so far");
  charge(player, [found(bigCosmCost(record.big), "the top step")], GoodsReason.Upgrade);
  // What has gathered so far came at the old rate.
  if (record.time > 0) {
    giveOrMail(player, outputOf(record.big, record.time, player.second), GoodsReason.Reward);
  }
  // The clock starts again now, so the span just paid out is not paid a second time at the new
  // rate. On the first raise, from time 0, this is what starts the gathering.
  Object.assign(record, { big: next, time: player.second });
  announce(player, "microCosms");
}

function takeOutput(player: Player): void {
  const record = growth.of(player).microCosms;
  ensure(canTakeOutput(record.time, player.second), "too early");
  give(player, outputOf(record.big, record.time, player.second), GoodsReason.Reward);
  // Output is reckoned from `time`, so without this reset the same span could be taken again.
  record.time = player.second;
  announce(player, "microCosms");
}

export default defineServerFeature({
  requests: [
    on(FairyGrowthRequest.godWare, [GrowthOp.Raise, arg.count], (player, _op, ware) =>
      rise(player, "godWares", ware, false),
    ),
    on(FairyGrowthRequest.godWare, [GrowthOp.Step, arg.count], (player, _op, ware) =>
      rise(player, "godWares", ware, true),
    ),
    on(FairyGrowthRequest.microCosm, [GrowthOp.Raise, arg.count], (player, _op, cosm) =>
      rise(player, "microCosms", cosm, false),
    ),
    on(FairyGrowthRequest.microCosm, [GrowthOp.Step, arg.count], (player, _op, cosm) =>
      rise(player, "microCosms", cosm, true),
    ),
    on(FairyGrowthRequest.microCosm, [CosmOp.Big, BIG_COSM], raiseBig),
    on(FairyGrowthRequest.microCosm, [CosmOp.Take, BIG_COSM], takeOutput),
  ],
});
