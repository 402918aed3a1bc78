/*
 * Keeps the VIP experience and the rewards taken for each grade. Experience comes from payments,
 * through `charged`, and from tickets used as goods; both end in `gainVipExp`, which raises the
 * grade in the profile. `takeReward` then goes by that grade.
 */
import { arg, defineServerFeature, ensure, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { ConsumableType } from "@/core/goods/goodsKinds";
import { GoodsReason } from "@/core/goods/protocol";
import { FEN_PER_YUAN, PlayerRequest } from "@/core/player/protocol";
import { VIP_TICKET_KIND, VipPush } from "@/shop/vip/protocol";
import { canTakeReward, gradeByExp, gradeReward, ticketExp, totalExp } from "@/shop/vip/rules";
import { give } from "../core/goods/inventory";
import { profileOf, updateProfile } from "../core/player/profile";
import { charged } from "./payments";

const vip = playerRecord("vip", () => ({ exp: 0, taken: [] as number[] }));

export function gainVipExp(player: Player, amount: number): void {
  const record = vip.of(player);
  const { svip } = profileOf(player);
  // The total is worked out from the stored experience and the present grade before the gain is
  // added, and is stored in that form.
  record.exp = totalExp(record.exp, svip) + amount;
  const grade = gradeByExp(record.exp);
  // The grade only goes up, and both profile fields are set together.
  if (grade > svip) updateProfile(player, { vip: grade, svip: grade });
  player.push(VipPush.info, { exp: record.exp });
}

function takeReward(player: Player, grade: number): void {
  const { taken } = vip.of(player);
  // Must come before the grade is noted: a grade already in `taken` is refused, so each pays once.
  ensure(canTakeReward(grade, profileOf(player).svip, taken), "no VIP reward to take");
  taken.push(grade);
  give(player, gradeReward(grade), GoodsReason.Reward);
  player.push(VipPush.rewards, { taken });
}

export default defineServerFeature({
  requests: [on(PlayerRequest.vipReward, [arg.natural], takeReward)],
  goodsEffects: [
    {
      sonType: ConsumableType.ConditionBox,
      p1: VIP_TICKET_KIND,
      // Goods without an experience value count as 0.
      apply: (player, { tid }, count) => gainVipExp(player, count * (ticketExp(tid) ?? 0)),
    },
  ],
  listeners: [when(charged, (player, yuan) => gainVipExp(player, yuan * FEN_PER_YUAN))],
  onLogin(player) {
    const { exp, taken } = vip.of(player);
    player.push(VipPush.info, { exp });
    player.push(VipPush.rewards, { taken });
  },
});
