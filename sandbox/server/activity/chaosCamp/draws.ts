/*
 * Holds two draws that work apart from each other. The treasure hunt is an activity kind whose
 * tiers are the prizes: claims mark what was found, and `p3` moves on to the next round's tiers.
 * The chaos draw plugs into the general draws and keeps its step and the great prizes won in `p5`
 * of its own activity, which must be running for a draw.
 */
import { ensure, type Player } from "@sandbox/server/runtime";
import { CHAOS_STEPS, chaosBigKey, chaosPoolsName, HuntOp, isBigPrize, roundOfPrize } from "@/activity/chaosCamp/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { isClaimedOut } from "@/activity/model/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, parseGoodsList, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { parsePools } from "@/draw/shared/prizes";
import { charge } from "../../core/goods/inventory";
import { drawPrize } from "../../draw/shared/drawPrizes";
import type { DrawRules } from "../../draw/shared/draws";
import type { ActivityKind } from "../ActivityKind";
import { ActivityRun, ensureRunning } from "../ActivityRun";
import { drawIn, winOneOf } from "../prizes";
import { nothing, wonOf } from "../unclaimed";

/** Rounds left behind are counted in `p3`. */
const roundOf = ({ state }: ActivityRun): number => state.actData.p3 + 1;
/**
 * Once `p3` has gone up, treasures left in earlier rounds are out of reach.
 */
const prizesOf = (run: ActivityRun) => run.tiers.filter((tier) => roundOfPrize(tier) === roundOf(run));
const textOf = ({ tempId, count }: { tempId: number; count: number }): string => `${tempId}_${count}`;

/** The great prize of a round opens the next one. */
export const treasureHunt: ActivityKind = {
  progress: () => 0,
  receive(run, _tier, { extra }) {
    const prizes = prizesOf(run);
    if (typeof extra === "object") {
      // True if no tier belongs to a later round: with tiers for rounds 1 to 3 and a `p3` of 2,
      // round 3 is the last and cannot be left.
      const isLast = run.tiers.every((tier) => roundOfPrize(tier) <= roundOf(run));
      const hasBig = prizes.some((tier) => isBigPrize(tier) && isClaimedOut(tier));
      ensure(extra.op === HuntOp.NextRound && hasBig && !isLast, "the round is not over");
      run.state.actData.p3++;
      return;
    }
    // The unclaimed prizes of the round are the limit on draws. The price is charged inside the
    // callback, before the prize is picked.
    drawIn(run, prizes.filter((tier) => !isClaimedOut(tier)).length, () => {
      charge(run.player, parseGoodsList(run.activity.p4), GoodsReason.Use);
      return winOneOf(run, prizes);
    });
  },
  report(run) {
    const prizes = prizesOf(run);
    const big = prizes.find(isBigPrize)?.rewardList[0];
    // Found treasures are told by their first reward, as text: 5 pieces of goods 1201 become
    // "1201_5". The stored state keeps its own `p1` and `p5`, as only the copy is changed.
    const rd = prizes.filter(isClaimedOut).flatMap(({ rewardList: [reward] }) => (reward ? [textOf(reward)] : []));
    const { actData } = run.state;
    return { actData: { ...actData, p1: roundOf(run), p5: { big: big && textOf(big), rd } } };
  },
  untaken: nothing,
  /** Each treasure that was found brings the great one of its round nearer. */
  carried({ bagList }, state) {
    // Rounds whose great prize was won have nothing left to come nearer to, so their claims are
    // dropped. If it was won in round 1 but not in round 2, the claims of round 2 go on.
    const over = bagList.filter((tier) => isBigPrize(tier) && state.claims[tier.id]).map(roundOfPrize);
    return wonOf(
      state,
      bagList.filter((tier) => !over.includes(roundOfPrize(tier))),
    );
  },
};

const runningDraw = (player: Player): ActivityRun => ensureRunning(ActivityRun.running(player, ActivityType.ChaosDraw));

/** Every great prize of a step comes once; the last of them opens the next step. The last step begins anew. */
export const chaosDraw: DrawRules = {
  check: (player) => void runningDraw(player),
  prize(player, info) {
    const { p5 } = runningDraw(player).state.actData;
    const { step = 1, won = [] } = p5;
    const great = previewGoods(chaosBigKey(step));
    const isGreat = ({ tid }: GoodsAmount) => great.some((prize) => prize.tid === tid);
    const prize = drawPrize(player.world, info, {
      pools: parsePools(TemplateManager.getConfigText(chaosPoolsName(step))),
      guarantees: [],
      // A great prize that was already won in this step turns into the first one still missing:
      // with A, B and C on the list and A won, another A becomes B.
      becomes: (drawn) =>
        isGreat(drawn) && won.includes(drawn.tid) ? (great.find(({ tid }) => !won.includes(tid)) ?? drawn) : drawn,
    });
    if (isGreat(prize)) p5.won = [...won, prize.tid];
    // Runs after the new prize was added, so the one that completes the list moves the step at
    // once. On the last step the number stays and just the list is emptied.
    if (p5.won?.length === great.length) Object.assign(p5, { step: Math.min(CHAOS_STEPS, step + 1), won: [] });
    return prize;
  },
};
