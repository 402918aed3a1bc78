import { defineServerFeature, HOUR, MINUTE, playerRecord, type World, when } from "@sandbox/server/runtime";
import { fromTables, TemplateManager } from "@/core/config/TemplateManager";
import { GoodsMasterType, masterTypeOf } from "@/core/goods/goodsKinds";
import { GoodsReason } from "@/core/goods/protocol";
import { Random } from "@/engine/time/random";
import { ChatType } from "@/social/chat/ChatType";
import type { ChatLine } from "@/social/chat/protocol";
import { goodsGained } from "../../core/goods/inventory";
import { residents } from "../people/people";
import { residentsActivation } from "./activations";
import { say } from "./rooms";
import { senderOf } from "./sender";

const SLOT = 6 * MINUTE;
/** The qualities of what residents find, and from which a player's find is news. */
const FINDS = { least: 6, most: 8 };
const RARE = 8;
/** The idle farm of a strong player gives one rare thing after another, which would drown all other news. */
const NEWS_PAUSE = HOUR;
/** The share of the news that tells of a new card. */
const ACTIVATIONS = 1 / 3;
const FOUND: ReadonlySet<GoodsReason> = new Set([GoodsReason.Drop, GoodsReason.Reward, GoodsReason.OpenBox]);

const FINDINGS = [
  "[name]福缘深厚，获得了[gid]！",
  "霞光冲天，[name]寻得[gid]！",
  "恭喜[name]击败首领，夺得[gid]！",
  "[name]开启宝匣，[gid]应声而出！",
] as const;

const possibleFinds = fromTables(() =>
  TemplateManager.getRows("goodstemp").filter(
    ({ tid, qua = 0 }) => masterTypeOf(tid) === GoodsMasterType.Equipment && qua >= FINDS.least && qua <= FINDS.most,
  ),
);

const lastNews = playerRecord("rareFinds", () => ({ at: 0 }));

/** What the server has told of residents after one moment and up to another. It follows from the clock alone. */
export function newsBetween(world: World, after: number, until: number): ChatLine[] {
  const lines: ChatLine[] = [];
  for (let slot = Math.floor(after / SLOT); slot * SLOT <= until; slot++) {
    const chance = new Random(slot);
    const rtime = Math.floor((slot + chance.next()) * SLOT);
    if (rtime > after && rtime <= until) lines.push(...newsAt(world, rtime, chance));
  }
  return lines;
}

function newsAt(world: World, rtime: number, chance: Random): ChatLine[] {
  const finder = chance.pick(residents(world).filter((resident) => resident.isOnlineAt(rtime)));
  const activation = finder && chance.next() < ACTIVATIONS && residentsActivation(world, finder, chance);
  if (activation) return [{ ...activation, rtime }];
  const find = chance.pick(possibleFinds());
  if (!finder || !find) return [];
  return [{ ...senderOf(finder), op: ChatType.CHANNEL_1, text: chance.pick(FINDINGS), gid: find.tid, rtime }];
}

export default defineServerFeature({
  listeners: [
    when(goodsGained, (player, goods, reason) => {
      if (!FOUND.has(reason)) return;
      const find = goods.find(({ tid }) => (TemplateManager.getGoodsTempsById(tid)?.qua ?? 0) >= RARE);
      const last = lastNews.of(player);
      if (!find || player.now - last.at < NEWS_PAUSE) return;
      last.at = player.now;
      say(player.world, { ...senderOf(player), text: player.world.pick(FINDINGS), gid: find.tid });
    }),
  ],
});
