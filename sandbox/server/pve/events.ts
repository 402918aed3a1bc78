/*
 * Keeps the trigger events of each player, from opening through claim, choice or story fight to
 * the end. A record is missing until its event is opened, then open, then done, and changes go
 * through storeEvent, which also tells the client. Requests find their event through openEvent,
 * which refuses what is unknown or not open, so a finished event pays no second time. Ending runs
 * through finishEvent, which announces it to other features.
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
  serverEvent,
  when,
} from "@sandbox/server/runtime";
import { CommonPush, CommonRequest, type TriggerEventRecord } from "@/core/common/protocol";
import type { TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { formatGoodsList, type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { CARD_BACKS, EVENT_DONE, EVENT_OPEN, EventRequest, EventType, STORY_SCENE } from "@/pve/events/protocol";
import { answersOf, costOf, isAnyReached, isDone, isLottery, isOnRoad } from "@/pve/events/rules";
import type { BossMode } from "../battle/bossRoom/BossMode";
import { charge, give } from "../core/goods/inventory";
import { powerOf } from "../core/player/power";
import { chapterChanged, profileOf } from "../core/player/profile";
import { refuseEntry } from "../world/maps";

export const triggerEvents = playerRecord("triggerEvents", (): Record<string, TriggerEventRecord> => ({}));

export const eventFinished = serverEvent<[temp: TriggerEventTemp]>();

const recordOf = (player: Player, { id }: TriggerEventTemp): TriggerEventRecord | undefined =>
  triggerEvents.of(player)[id];

/** Its feature has stored an open record. */
function isOpenTo(player: Player, temp: TriggerEventTemp): boolean {
  const record = recordOf(player, temp);
  return record !== undefined && !isDone(record);
}

function openEvent(player: Player, id: number): TriggerEventTemp {
  const temp = found(TemplateManager.getTriggEventTempById(id), "no such event");
  ensure(isOpenTo(player, temp), "the event is not open");
  return temp;
}

/** Replaces all that the client knows of events. */
export const sendAllEvents = (player: Player): void =>
  player.push(CommonPush.allTriggerEvents, triggerEvents.of(player));

/**
 * Replaces the whole record instead of merging, so a caller must pass whatever is to survive. The
 * start and end of a count-down are gone once the event is finished. Lotteries get their card
 * backs put in here, over any text passed.
 */
export function storeEvent(player: Player, id: number, changes: TriggerEventRecord): void {
  const record = isLottery(TemplateManager.getTriggEventTempById(id)) ? { ...changes, text: CARD_BACKS } : changes;
  triggerEvents.of(player)[id] = record;
  player.push(CommonPush.triggerEvents, { [id]: record });
}

/** Opens what waits by the road as far as the player has come. */
function openRoadEvents(player: Player): void {
  const { chapter } = profileOf(player);
  for (const temp of TemplateManager.getRows("triggereventtemp")) {
    // A record of any state stops this, so finished events are not opened again at a later login
    // or chapter.
    if (isOnRoad(temp, chapter) && !recordOf(player, temp)) storeEvent(player, temp.id, { state: EVENT_OPEN });
  }
}

export function finishEvent(player: Player, temp: TriggerEventTemp, outcome?: TriggerEventRecord): void {
  // The state is spread last, so an outcome cannot keep the event open. Listeners are told after
  // the record is stored.
  storeEvent(player, temp.id, { ...outcome, state: EVENT_DONE });
  eventFinished.emit(player, temp);
}

function mayClaim(player: Player, temp: TriggerEventTemp): boolean {
  const power = powerOf(player);
  const qualifies = isAnyReached({ power, svip: profileOf(player).svip }, temp.fincondid);
  switch (temp.type) {
    case EventType.Condition:
    case EventType.Gift:
    case EventType.FlopLottery:
      return qualifies;
    case EventType.CountDown:
      // Without a started count-down the end is Infinity, so waiting alone does not qualify.
      // Started at second 1000 with a p2 of 600, it can be claimed from second 1600 on.
      return qualifies || (recordOf(player, temp)?.endtime ?? Infinity) <= player.second;
    case EventType.TowerBoss:
      // Here p2 is the power needed. For a count-down it is a length in seconds, and for a quiz
      // the right answer.
      return power >= (temp.p2 ?? 0);
    default:
      // Quizzes and stories end here, as they are finished by a choice or a fight and cannot
      // simply be claimed.
      return false;
  }
}

function claim(player: Player, id: number): void {
  const temp = openEvent(player, id);
  ensure(mayClaim(player, temp), "its terms are not met");
  const cost = costOf(temp);
  const goods = parseGoodsList(temp.reward);
  // The index has one bit for each card. Three goods give 2 ** 3 - 1 = 7, which is all three cards
  // turned over.
  const allCards = { award: temp.reward, index: 2 ** goods.length - 1 };
  // Charged before anything is given, so a charge that fails by throwing leaves the event open and
  // the goods unpaid.
  if (cost) charge(player, [cost], GoodsReason.Purchase);
  give(player, goods, GoodsReason.Reward);
  finishEvent(player, temp, temp.type === EventType.FlopLottery ? allCards : undefined);
}

function startCountDown(player: Player, id: number): void {
  const temp = openEvent(player, id);
  // A second start is refused, since it would move the end further away.
  ensure(temp.type === EventType.CountDown && !recordOf(player, temp)?.endtime, "no count-down to start");
  const start = player.second;
  storeEvent(player, id, { state: EVENT_OPEN, start, endtime: start + (temp.p2 ?? 0) });
}

/** What each card of a lottery brings. */
export function cardsOf({ reward, bonus }: TriggerEventTemp): GoodsAmount[][] {
  const extras = parseGoodsList(bonus);
  // Goods and extras are paired by position, and the slice is empty where the extras run out.
  // Three goods and one extra give a first card with two entries and two cards with one.
  return parseGoodsList(reward).map((goods, card) => [goods, ...extras.slice(card, card + 1)]);
}

function shuffled<Entry>(player: Player, entries: readonly Entry[]): Entry[] {
  // One lot is drawn per entry before sorting, as a comparison that drew anew each time would be
  // inconsistent. The entries passed in keep their order.
  const lots = entries.map((entry) => ({ entry, lot: player.world.random() }));
  return lots.sort((a, b) => a.lot - b.lot).map(({ entry }) => entry);
}

function choose(player: Player, id: number, choice: number): void {
  const temp = openEvent(player, id);
  const goods = parseGoodsList(temp.reward);
  if (temp.type === EventType.Quiz) {
    ensure(choice <= answersOf(temp).length, "no such answer");
    // A wrong answer still earns the first of the goods.
    const prize = choice === temp.p2 ? goods : goods.slice(0, 1);
    give(player, prize, GoodsReason.Quiet);
    finishEvent(player, temp, { index: choice, award: formatGoodsList(prize) });
    return;
  }
  ensure(isLottery(temp), "nothing to choose");
  const cards = shuffled(player, cardsOf(temp));
  const texts = cards.map(formatGoodsList);
  give(player, found(cards[choice - 1], "no such card"), GoodsReason.Drop);
  // Cards are counted from 1, so the third sets bit 2 and gives 4. The texts show what lay under
  // every card, in the shuffled order the prize was taken from.
  finishEvent(player, temp, {
    index: 1 << (choice - 1),
    ...(temp.bonus ? { award2: texts } : { award: texts.join("|") }),
  });
}

/** The open story event that is fought on a map. One without a map of its own takes any. */
function storyOn(player: Player, mapId: number): TriggerEventTemp | undefined {
  return TemplateManager.getRows("triggereventtemp").find(
    (temp) => temp.type === EventType.Story && (temp.p6 ?? mapId) === mapId && isOpenTo(player, temp),
  );
}

const storyBoss: BossMode = {
  speaksFirst: true,
  timeLimit: 3 * MINUTE,
  admit(player, mapId) {
    if (!storyOn(player, mapId)) refuseEntry("no story waits here");
  },
  // Has to be asked before settle, which finishes the event and so hides it from storyOn.
  rewards: (player, { won, mapId }) => (won ? parseGoodsList(storyOn(player, mapId)?.reward) : []),
  settle(player, { won, mapId }) {
    const temp = storyOn(player, mapId);
    // A lost fight leaves the story open for another try.
    if (won && temp) finishEvent(player, temp);
  },
};

export default defineServerFeature({
  onLogin(player) {
    // Runs before the full push, so that events opened just now are included in it.
    openRoadEvents(player);
    sendAllEvents(player);
  },
  listeners: [when(chapterChanged, openRoadEvents)],
  requests: [
    on(CommonRequest.triggerEvent, [arg.count], claim),
    on(EventRequest.startCountDown, [arg.count], startCountDown),
    on(EventRequest.choose, [arg.count, arg.count], choose),
  ],
  bossModes: { [STORY_SCENE]: storyBoss },
});
