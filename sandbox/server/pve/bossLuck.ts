import { dailyRecord, type Player, when } from "@sandbox/server/runtime";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { CardPush, type LuckyCounts } from "@/shop/cards/protocol";
import { conditionTest } from "../core/conditions";
import { vipChanged } from "../core/player/profile";
import { packReceived } from "../shop/packs";
import { charged } from "../shop/payments";

/** A lucky victory gives so many times as much. */
const LUCKY_FACTOR = 2;

interface LuckPrivilege {
  masterType: number;
  sonType: number;
}

export type BossLuck = ReturnType<typeof bossLuck>;

/** The lucky victories that privileges give each day over some bosses. `field` is where the client counts them. */
export function bossLuck(field: keyof LuckyCounts, { masterType, sonType }: LuckPrivilege) {
  const used = dailyRecord(`luck_${field}`, () => ({ count: 0 }));
  const left = (player: Player): number => {
    const granted = PrivilegeTempCate.instance.getTotalReward(masterType, sonType, conditionTest(player));
    return Math.max(0, granted - used.of(player).count);
  };
  const send = (player: Player) => player.push(CardPush.luckyCounts, { [field]: left(player) });
  const later = (player: Player) => player.beforeCommit(send);
  return {
    send,
    left,
    /** Payments, packs and VIP grades may bring a privilege, whose own feature hears of them at the same time. */
    listeners: [when(packReceived, later), when(charged, later), when(vipChanged, later)],
    factor: (player: Player): number => (left(player) > 0 ? LUCKY_FACTOR : 1),
    spend(player: Player): void {
      if (left(player) === 0) return;
      used.of(player).count++;
      send(player);
    },
  };
}
