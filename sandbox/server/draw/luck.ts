import {
  arg,
  defineServerFeature,
  ensure,
  found,
  MINUTE,
  on,
  type Player,
  type World,
  when,
  worldRecord,
} from "@sandbox/server/runtime";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { GiftOp, LUCK_GIFT_TYPE, type LuckNews, LuckPush, LuckRequest, STAGE_GIFT_TYPE } from "@/draw/luck/protocol";
import { luckState, stageState } from "@/draw/luck/rules";
import { parsePools } from "@/draw/shared/prizes";
import { LuckType, STAGE_CLAIMED } from "@/draw/shared/protocol";
import { ClaimState } from "@/widgets/kit/claimState";
import { give } from "../core/goods/inventory";
import { residents } from "../social/people/people";
import { drawInfo, drawn, pushDrawInfo } from "./shared/draws";

const RED_PACKETS_A_DAY = 5;
const RED_PACKET = `${Currency.gold},8000`;
const NEWSWORTHY = 2;
/** Residents have luck too: one of them every so often. */
const RESIDENT_NEWS_EVERY = 2 * MINUTE;
const FRESH = 5 * MINUTE;

/** The latest luck of a player. Its numbers are negative, as those of residents count the time. */
const latest = worldRecord("luckyDraw", () => ({ id: 0, n: "", t: 0, at: 0 }));

function residentNews(world: World): LuckNews | undefined {
  const id = Math.floor(world.now / RESIDENT_NEWS_EVERY);
  const people = residents(world);
  const lucky = people[(id * 7) % people.length];
  const [finest] = parsePools(TemplateManager.getConfigText("LUCK_CARD_GOLD_DESC"));
  const prizes = previewGoods(finest?.preId);
  const prize = prizes[id % prizes.length];
  return lucky && prize && { id, n: lucky.name, t: prize.tid };
}

function currentNews({ world }: Player): LuckNews | undefined {
  const { at, ...news } = latest.of(world);
  return world.now - at < FRESH ? news : residentNews(world);
}

function claimGift(player: Player, op: number, type: number, tid: number): void {
  const gift = found(IndulgenceGiftCate.instance.getTempById(tid), "no such reward");
  const info = drawInfo(player, type);
  const isStage = op === GiftOp.Stage;
  ensure(gift.mastype === (isStage ? STAGE_GIFT_TYPE : LUCK_GIFT_TYPE), "another kind of reward");
  ensure(!isStage || gift.sontype === type, "the reward of another draw");
  ensure((isStage ? stageState : luckState)(gift, info) === ClaimState.Claimable, "not to be claimed");
  if (isStage) info.ca = { ...info.ca, [tid]: STAGE_CLAIMED };
  else info.mma = { ...info.mma, [tid]: true };
  give(player, previewGoods(gift.preview), GoodsReason.Reward);
  pushDrawInfo(player, type);
}

function openRedPacket(player: Player, newsId: number): void {
  const info = drawInfo(player, LuckType.Gold);
  ensure(currentNews(player)?.id === newsId, "old news");
  ensure((info.brpc ?? 0) > 0 && !info.brps?.[newsId], "no red packet left");
  info.brpc = (info.brpc ?? 0) - 1;
  info.brps = { ...info.brps, [newsId]: true };
  give(player, RED_PACKET, GoodsReason.Drop);
  pushDrawInfo(player, LuckType.Gold);
}

function refillPackets(player: Player): void {
  Object.assign(drawInfo(player, LuckType.Gold), { brpc: RED_PACKETS_A_DAY, brps: {} });
  pushDrawInfo(player, LuckType.Gold);
}

const notForSale = (_player: Player, _pack: GiftPackTemp) => ensure(false, "a reward is not for sale");

export default defineServerFeature({
  requests: [
    on(LuckRequest.gift, [arg.oneOf([GiftOp.Stage, GiftOp.Luck]), arg.oneOf([LuckType.Gold]), arg.count], claimGift),
    on(
      LuckRequest.gift,
      [GiftOp.RedPacket, arg.oneOf([LuckType.Gold]), null, arg.int],
      (player, _op, _type, _none, id) => openRedPacket(player, id),
    ),
    on(LuckRequest.news, [], (player) => {
      const news = currentNews(player);
      if (news) player.push(LuckPush.news, news);
    }),
  ],
  packChecks: { [LUCK_GIFT_TYPE]: notForSale, [STAGE_GIFT_TYPE]: notForSale },
  listeners: [
    when(drawn, (player, type, prizes) => {
      const best = prizes.find(({ luck }) => luck >= NEWSWORTHY);
      if (type !== LuckType.Gold || !best) return;
      const record = latest.of(player.world);
      Object.assign(record, { id: record.id - 1, n: player.name, t: best.tid, at: player.now });
    }),
  ],
  onCreate: refillPackets,
  onNewDay: refillPackets,
});
