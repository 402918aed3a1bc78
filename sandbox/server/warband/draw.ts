import { defineServerFeature, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { parsePools } from "@/draw/shared/prizes";
import type { DrawTypeInfo } from "@/draw/shared/protocol";
import { BAND_LUCK } from "@/warband/draw/protocol";
import { CERTAIN_AFTER, prizesOfSet, setCount, setOdds } from "@/warband/draw/rules";
import { BandPush } from "@/warband/model/protocol";
import { BandSwitch } from "@/warband/model/rules";
import { type Drawn, drawPrize } from "../draw/shared/drawPrizes";
import { drawn } from "../draw/shared/draws";
import { ensureBand } from "./bands";
import { seasonOf } from "./season";

const fresh = (period: number) => ({ period, index: 1, got: {} as Record<string, number[]> });

/** `misses` counts the draws since the last great prize. They were paid for, so they outlast the season. */
const vaults = playerRecord("warBandDraw", () => ({ ...fresh(0), misses: 0 }));

/** What the player has won this season, in whatever band. */
function vaultOf(player: Player) {
  const vault = vaults.of(player);
  const { period } = seasonOf(player.world);
  return vault.period === period ? vault : Object.assign(vault, fresh(period));
}

/** Draws once. The last great prize of a set makes way for the next set, and that of the last set for itself. */
function drawFromVault(player: Player, info: DrawTypeInfo): Drawn {
  const vault = vaultOf(player);
  const { index } = vault;
  const set = prizesOfSet(index);
  const won = vault.got[index] ?? [];
  const left = set.filter(({ tid }) => !won.includes(tid));
  // Smaller amounts of the same goods are ordinary prizes.
  const isAmong = (prizes: readonly GoodsAmount[], { tid, count }: GoodsAmount) =>
    prizes.some((prize) => prize.tid === tid && prize.count === count);
  vault.misses++;
  const prize = drawPrize(player.world, info, {
    pools: parsePools(TemplateManager.getConfigText(setOdds(index))),
    guarantees: [],
    promised: () => (vault.misses >= CERTAIN_AFTER ? player.world.pick(left) : undefined),
    allows: (offered) => !isAmong(set, offered) || isAmong(left, offered),
  });
  if (!isAmong(left, prize)) return prize;
  vault.misses = 0;
  vault.got[index] = [...won, prize.tid];
  if (left.length > 1) return prize;
  vault.index = Math.min(index + 1, setCount());
  delete vault.got[vault.index];
  return prize;
}

function pushVault(player: Player): void {
  const { index, got, misses } = vaultOf(player);
  player.push(BandPush.draw, { index, got, last: CERTAIN_AFTER - misses });
}

export default defineServerFeature({
  draws: { [BAND_LUCK]: { switchId: BandSwitch.Band, check: ensureBand, prize: drawFromVault } },
  onLogin: pushVault,
  onNewDay: pushVault,
  listeners: [when(drawn, (player, type) => type === BAND_LUCK && pushVault(player))],
});
