/*
 * Counts what each player has done against trial bosses: the kinds woken today, and the week's
 * score with the awards taken. The weekly record is renewed lazily, by scoresOf on its first use
 * in a new week, while mailAwards reads it raw, so that the ended week's score is still there to
 * be paid.
 */
import { dailyRecord, ensure, type Player, playerRecord, type World, weekOf } from "@sandbox/server/runtime";
import { mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { FamilyBossPush } from "@/guild/trials/protocol";
import { scoreAwards } from "@/guild/trials/trialBosses";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { endOfWeek } from "../../pvp/weeks";
import { giveOrMail, sendMail } from "../../social/mail/mail";

export const today = dailyRecord("guildTrialToday", () => ({ woken: {} as Record<number, number> }));
/** Of this week, with a bit for each award that has been claimed. */
const scores = playerRecord("guildTrialScores", () => ({ week: 0, score: 0, taken: 0 }));

export function scoresOf(player: Player) {
  const record = scores.of(player);
  const week = weekOf(player.now);
  if (record.week !== week) Object.assign(record, { week, score: 0, taken: 0 });
  return record;
}

export function sendCounts(player: Player): void {
  const { score, taken } = scoresOf(player);
  player.push(FamilyBossPush.trial, {
    mcc: today.of(player).woken,
    cscore: score,
    sas: taken,
    stime: endOfWeek(player.now),
  });
}

export function claimAward(player: Player, target: number): void {
  const awards = scoreAwards();
  const index = awards.findIndex((award) => award.target === target);
  const record = scoresOf(player);
  // An unknown target gives index -1, where there is no award, and is refused.
  ensure(awards[index] && record.score >= target && !isStepClaimed(record.taken, index), "nothing to claim");
  // The third award, at index 2, sets the bit worth 4.
  record.taken |= 1 << index;
  giveOrMail(player, previewGoods(awards[index].goods), GoodsReason.Reward);
  sendCounts(player);
}

/** The awards of the week that has just ended, if nobody has claimed them. */
export function mailAwards(world: World): void {
  for (const player of world.allPlayers()) {
    const { week, score, taken } = scores.of(player);
    const goods = scoreAwards().flatMap((award, index) =>
      score >= award.target && !isStepClaimed(taken, index) ? previewGoods(award.goods) : [],
    );
    // A millisecond back from the week's first moment lies in the week that has ended; records of
    // other weeks bring no mail.
    if (week === weekOf(world.now - 1) && goods.length > 0)
      sendMail(player, { key: "guild_trial_awards", goods: mergeGoods(goods) });
    scores.reset(player);
  }
}
