/*
 * Tells players of lucky draws and pays out what luck earns: red packets, luck rewards and stage
 * rewards. A gold draw raises the drawn event, which spreads news of a good prize to the others
 * who follow the draw comments and rechecks the drawer's luck rewards. The number of a piece of
 * news then serves as the ticket for a red packet, and isFresh decides from the number how old it
 * is. Numbers of residents count 20-second slots upwards from the clock, while those of players
 * run below zero, so the sign tells which rule applies.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  MINUTE,
  on,
  type Player,
  playerRecord,
  SECOND,
  type World,
  when,
  worldRecord,
} from "@sandbox/server/runtime";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import {
  DRAW_COMMENTS,
  GiftOp,
  LUCK_CLICK_FLAG,
  LUCK_GIFT_TYPE,
  type LuckNews,
  LuckPush,
  LuckRequest,
  STAGE_GIFT_TYPE,
} from "@/draw/luck/protocol";
import { isLuckReached, luckState, stageState } from "@/draw/luck/rules";
import { parsePools } from "@/draw/shared/prizes";
import { LuckType, STAGE_CLAIMED } from "@/draw/shared/protocol";
import { ClaimState } from "@/widgets/kit/claimState";
import { forgetVisit } from "../activity/marks";
import { give } from "../core/goods/inventory";
import { followersOf, frameFollowed } from "../social/barrage/barrage";
import { residents } from "../social/people/people";
import type { Drawn } from "./shared/drawPrizes";
import { drawInfo, drawn, pushDrawInfo } from "./shared/draws";

const RED_PACKETS_A_DAY = 5;
const RED_PACKET = `${Currency.gold},8000`;
/**
 * The least luck a prize needs to be told to other players.
 */
const NEWSWORTHY = 2;
/** Residents have luck too: one of them every so often. */
const RESIDENT_NEWS_EVERY = 20 * SECOND;
/** As long as a red packet can still be caught. Nobody is told of it so late that it would slip away on the screen. */
const FRESH = MINUTE;
/**
 * 60 s less 20 s gives 40 s: whoever is told of a player's luck at the last moment still has 20 s
 * to catch the packet.
 */
const TOLD = FRESH - RESIDENT_NEWS_EVERY;

/** The latest luck of a player. Its number is the second at which it came, negated to differ from those of residents. */
const latest = worldRecord("luckyDraw", () => ({ id: 0, n: "", t: 0, at: 0, by: 0 }));

/**
 * The number follows from the clock alone, so nothing is stored and isFresh can work out the age
 * of a slot again later.
 */
const residentNewsId = ({ now }: World): number => Math.floor(now / RESIDENT_NEWS_EVERY);

function residentNews(world: World): LuckNews | undefined {
  const id = residentNewsId(world);
  const people = residents(world);
  // The same slot gives the same resident and prize to whoever asks. With 10 residents, slot 3
  // picks index 21 % 10 = 1. An empty list makes the remainder NaN, the lookup undefined, and
  // there is no news.
  const lucky = people[(id * 7) % people.length];
  const [finest] = parsePools(TemplateManager.getConfigText("LUCK_CARD_GOLD_DESC"));
  const prizes = previewGoods(finest?.preId);
  const prize = prizes[id % prizes.length];
  return lucky && prize && { id, n: lucky.name, t: prize.tid };
}

/** Another player's luck. Of his own he learns from the cards. */
function currentNews({ world, id: reader }: Player): LuckNews | undefined {
  // Taking out at and by leaves just the fields the client is sent. Before the first lucky draw at
  // is 0, long past, so residents fill in.
  const { at, by, ...news } = latest.of(world);
  return by !== reader && world.now - at < TOLD ? news : residentNews(world);
}

function isFresh({ world }: Player, newsId: number): boolean {
  // A number below that of the latest news was not given out yet and is refused. Adding the
  // negative second to the clock gives the age: news -1000 at second 1030 is 30 s old and fresh,
  // at 1060 no longer.
  if (newsId < 0) return newsId >= latest.of(world).id && world.now + newsId * SECOND < FRESH;
  const age = residentNewsId(world) - newsId;
  // Ages of 0, 1 and 2 slots pass (2 * 20 s = 40 s), 3 slots make 60 s and fail. A slot still to
  // come has a negative age and fails too.
  return age >= 0 && age * RESIDENT_NEWS_EVERY < FRESH;
}

function spreadNews(player: Player, prizes: readonly Drawn[]): void {
  // Takes the first prize that is lucky enough, not the luckiest, so a draw of many makes one
  // piece of news at most.
  const best = prizes.find(({ luck }) => luck >= NEWSWORTHY);
  if (!best) return;
  const { world } = player;
  // Numbers must keep falling, as isFresh compares them. Two lucky draws in second 1000 get -1000
  // and -1001.
  const news: LuckNews = { id: Math.min(latest.of(world).id - 1, -player.second), n: player.name, t: best.tid };
  Object.assign(latest.of(world), { ...news, at: world.now, by: player.id });
  const others = followersOf(world, DRAW_COMMENTS).filter(({ id }) => id !== player.id);
  for (const other of others) other.push(LuckPush.news, news);
}

/** How many of the rewards for luck the player had reached after the last draw. */
const reached = playerRecord("luckReached", () => ({ count: 0 }));

/** Whoever has looked at the rewards is told again as soon as another one is reached. */
function announceReward(player: Player): void {
  const gifts = IndulgenceGiftCate.instance.getMasTypeTempByMas(LUCK_GIFT_TYPE);
  const { length: count } = gifts.filter((gift) => isLuckReached(gift, drawInfo(player, LuckType.Gold)));
  const record = reached.of(player);
  if (count > record.count) forgetVisit(player, LUCK_CLICK_FLAG);
  // Stored also when the count falls, so that a reward reached anew after that is announced again.
  record.count = count;
}

function claimGift(player: Player, op: number, type: number, tid: number): void {
  // The id, the kind and the draw type come from the request, so the checks below tie them to one
  // another before a state is read from the draw info.
  const gift = found(IndulgenceGiftCate.instance.getTempById(tid), "no such reward");
  const isStage = op === GiftOp.Stage;
  ensure(gift.mastype === (isStage ? STAGE_GIFT_TYPE : LUCK_GIFT_TYPE), "another kind of reward");
  ensure(isStage ? gift.sontype === type : type === LuckType.Gold, "the reward of another draw");
  const info = drawInfo(player, type);
  ensure((isStage ? stageState : luckState)(gift, info) === ClaimState.Claimable, "not to be claimed");
  // Marking the reward here is what makes a second claim fail the check above. Spreading also
  // works while no map exists yet.
  if (isStage) info.ca = { ...info.ca, [tid]: STAGE_CLAIMED };
  else info.mma = { ...info.mma, [tid]: true };
  give(player, previewGoods(gift.preview), GoodsReason.Reward);
  pushDrawInfo(player, type);
}

function openRedPacket(player: Player, newsId: number): void {
  const info = drawInfo(player, LuckType.Gold);
  ensure(isFresh(player, newsId), "old news");
  // Each piece of news yields one packet a day to a player, as the map of opened ones is emptied
  // along with the refill.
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

/**
 * The number of the news must be read as an arg.int that may be negative, since news of players is
 * numbered below zero.
 */
export default defineServerFeature({
  requests: [
    on(LuckRequest.gift, [arg.oneOf([GiftOp.Stage, GiftOp.Luck]), arg.count, arg.count], claimGift),
    on(
      LuckRequest.gift,
      [GiftOp.RedPacket, arg.oneOf([LuckType.Gold]), null, arg.int],
      (player, _op, _type, _none, id) => openRedPacket(player, id),
    ),
  ],
  packChecks: { [LUCK_GIFT_TYPE]: () => ensure(false, "a reward, not for sale") },
  listeners: [
    when(drawn, (player, type, prizes) => {
      // The event is raised for other draws as well, but just gold ones make news and count
      // towards the luck rewards.
      if (type !== LuckType.Gold) return;
      spreadNews(player, prizes);
      announceReward(player);
    }),
    when(frameFollowed, (player, frame) => {
      const news = frame === DRAW_COMMENTS && currentNews(player);
      if (news) player.push(LuckPush.news, news);
    }),
  ],
  onCreate: refillPackets,
  onNewDay: refillPackets,
});
