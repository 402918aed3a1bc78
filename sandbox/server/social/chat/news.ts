import {
  defineServerFeature,
  HOUR,
  MINUTE,
  type Player,
  playerRecord,
  type World,
  when,
} from "@sandbox/server/runtime";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import type { AppellTemp } from "@/core/config/rows";
import { fromTables, TemplateManager } from "@/core/config/TemplateManager";
import { GoodsMasterType, masterTypeOf } from "@/core/goods/goodsKinds";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import type { Random } from "@/engine/time/random";
import { FINAL_TITLES } from "@/pvp/crossArena/rules";
import { Seat } from "@/pvp/skyPalace/palace";
import { seatTitle } from "@/pvp/skyPalace/seats/rules";
import { ChatType } from "@/social/chat/ChatType";
import type { ChatLine } from "@/social/chat/protocol";
import { starRaised } from "../../advance/shared/cardOperations";
import { goodsGained } from "../../core/goods/inventory";
import { boxOpened } from "../../core/goods/using";
import { residents } from "../people/people";
import { isNoted, notedCards, residentsActivation } from "./activations";
import { momentsBetween } from "./moments";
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

/** What is said of a find, by how it came about. */
const FINDINGS: Partial<Record<GoodsReason, readonly string[]>> = {
  [GoodsReason.Drop]: ["[name]福缘深厚，获得了[gid]！", "[name]斩妖除魔，夺得[bqua]至宝[gid]！"],
  [GoodsReason.Reward]: ["霞光冲天，[name]寻得[gid]！"],
};
const FROM_BOX = "[name]开启[gid]，[gid1]应声而出！";
const MASTERED = "[name]将[upid]修至满星，名动三界！";
const HONOURED = "[name]荣获[apid1]，四海来贺！";

const qualityOf = ({ tid }: GoodsAmount): number => TemplateManager.getGoodsTempsById(tid)?.qua ?? 0;

const possibleFinds = fromTables(() =>
  TemplateManager.getRows("goodstemp").filter(
    ({ tid, qua = 0 }) => masterTypeOf(tid) === GoodsMasterType.Equipment && qua >= FINDS.least && qua <= FINDS.most,
  ),
);
/** The boxes of chance that may hold something fine, with all that they may hold of it. */
const treasures = fromTables(() =>
  TemplateManager.getRows("goodstemp")
    .map(({ tid, p10 }) => ({ box: tid, finds: previewGoods(p10).filter((find) => qualityOf(find) >= FINDS.least) }))
    .filter(({ finds }) => finds.length > 0),
);
/** Those that only one can hold tell of a place that the player may have himself. */
const possibleTitles = fromTables(() => {
  const thrones = Object.values(Seat).map(seatTitle);
  const isUnique = ({ tid, p4 = 0 }: AppellTemp) => FINAL_TITLES.some((title) => title === tid) || thrones.includes(p4);
  return TemplateManager.getRows("appelltemp").filter((title) => title.p5 && !isUnique(title));
});

/** What may be told of a resident. */
const TALES: readonly ((world: World, chance: Random) => ChatLine)[] = [
  (_world, chance) => ({
    text: chance.pick(Object.values(FINDINGS).flat()),
    gid: chance.pick(possibleFinds())?.tid,
  }),
  (_world, chance) => {
    const { box, finds = [] } = chance.pick(treasures()) ?? {};
    return { text: FROM_BOX, gid: box, gid1: chance.pick(finds)?.tid };
  },
  (world, chance) => ({ text: MASTERED, upid: chance.pick(notedCards(world))?.tid }),
  (_world, chance) => ({ text: HONOURED, apid1: chance.pick(possibleTitles())?.tid }),
];

const lastNews = playerRecord("rareFinds", () => ({ at: 0 }));

/** What the server has told of residents after one moment and up to another. */
export function newsBetween(world: World, after: number, until: number): ChatLine[] {
  return momentsBetween(after, until, SLOT).flatMap(({ rtime, chance }) => newsAt(world, rtime, chance));
}

function newsAt(world: World, rtime: number, chance: Random): ChatLine[] {
  const finder = chance.pick(residents(world).filter((resident) => resident.isOnlineAt(rtime)));
  const activation = finder && chance.next() < ACTIVATIONS && residentsActivation(world, finder, chance);
  if (activation) return [{ ...activation, rtime }];
  const tale = finder && chance.pick(TALES)?.(world, chance);
  return tale ? [{ ...senderOf(finder), op: ChatType.CHANNEL_1, ...tale, rtime }] : [];
}

/** Tells of something rare among what the player has got. */
function tellOfFind(player: Player, goods: readonly GoodsAmount[], wordsFor: (find: number) => ChatLine): void {
  const find = goods.find((each) => qualityOf(each) >= RARE);
  const last = lastNews.of(player);
  if (!find || player.now - last.at < NEWS_PAUSE) return;
  last.at = player.now;
  say(player.world, { ...senderOf(player), ...wordsFor(find.tid) });
}

export default defineServerFeature({
  listeners: [
    when(goodsGained, (player, goods, reason) => {
      const findings = FINDINGS[reason];
      if (findings) tellOfFind(player, goods, (gid) => ({ text: player.world.pick(findings), gid }));
    }),
    when(boxOpened, (player, { tid: gid }, goods) =>
      tellOfFind(player, goods, (gid1) => ({ text: FROM_BOX, gid, gid1 })),
    ),
    when(starRaised, (player, masType, sonType, star) => {
      const card = rowOf(masType, sonType);
      // The only star of a thing is its activation, which is news of its own.
      if (card && isNoted(card) && star > 1 && star === card.maxgrade) {
        say(player.world, { ...senderOf(player), text: MASTERED, upid: card.tid });
      }
    }),
  ],
});
