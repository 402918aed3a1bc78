/*
 * Turns draws into wishes and wishes into a choice of cards, on top of what `drawEvent` does for
 * any such event. Draws gathered in `p1` add wishes to `p2`; `dealCards` opens the cards for one,
 * and the wish is spent when that card event finishes. The count of granted wishes in `p5` sets
 * the dragon's stage, which decides the next cards. Wishes left over are paid out by chance, and
 * the latest prizes are kept for the whole world.
 */
import {
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  type World,
  when,
  worldRecord,
} from "@sandbox/server/runtime";
import * as v from "valibot";
import { DRAGON_WISH, DragonWishPush, DragonWishRequest, type WishRecord } from "@/activity/dragonWish/protocol";
import {
  BALLS,
  dragonStage,
  growthSteps,
  isWishEvent,
  priceOfDraws,
  QUICK_MOST,
  quickGrade,
  wishEventId,
} from "@/activity/dragonWish/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { sequence } from "@/core/utils/lists";
import { parseCosts } from "@/draw/shared/prices";
import { parsePools } from "@/draw/shared/prizes";
import { EVENT_OPEN } from "@/pve/events/protocol";
import { giveConfigured } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { profileOf } from "../core/player/profile";
import { drawn } from "../draw/shared/draws";
import { cardsOf, eventFinished, storeEvent } from "../pve/events";
import { nameAcrossServers, residents } from "../social/people/people";
import type { ActivityKind } from "./ActivityKind";
import { ActivityRun } from "./ActivityRun";
import { sendActivityChanges } from "./activities";
import { drawEvent, runningDraw } from "./drawEvent";

/**
 * Caps the stored list as well as the one that is sent.
 */
const RECORDS = 20;

const records = worldRecord("dragonWishRecords", (): WishRecord[] => []);

/** What residents have drawn, as far as players have not filled the list. */
function residentRecords(world: World): WishRecord[] {
  // Takes the goods of all the pools alike, so residents' prizes do not follow the odds.
  const goods = parsePools(TemplateManager.getConfigText(`DRAW_ODDS_${DRAGON_WISH.luckType}`)).flatMap(({ preId }) =>
    previewGoods(preId),
  );
  return residents(world)
    .slice(0, RECORDS)
    .flatMap((resident) => {
      // One prize for each resident. An empty list of goods yields no record instead of a broken
      // one.
      const prize = resident.chance("dragon wish").pick(goods);
      return prize ? [{ name: nameAcrossServers(resident), itemId: prize.tid }] : [];
    });
}

/**
 * Players come first: with 5 records of theirs, at most 15 of residents follow.
 */
const sendRecords = (player: Player): void =>
  player.push(
    DragonWishPush.records,
    [...records.of(player.world), ...residentRecords(player.world)].slice(0, RECORDS),
  );

/**
 * The stage follows wishes granted, not draws made. Before the first wish `granted` is missing and
 * counts as 0.
 */
const stageOf = ({ activity, state }: ActivityRun): number =>
  dragonStage(growthSteps(activity), state.actData.p5.granted ?? 0);

const eventOf = (run: ActivityRun): number => wishEventId(run.activity.p1 ?? 1, stageOf(run));

const isQuick = (player: Player): boolean => runningDraw(player, DRAGON_WISH).state.actData.p5.xy === true;

/** Each circle of draws earns a wish. Those that are left stand in `p2`. */
const dragon: ActivityKind = {
  progress: () => 0,
  // Adds the event id to a copy. It is derived anew for each report and never stored, so it cannot
  // lag behind the stage.
  report: (run) => ({ actData: { ...run.state.actData, p5: { ...run.state.actData.p5, i: eventOf(run) } } }),
  /** Chance turns the cards of wishes that nobody made, and the dragon grows by them as by any other. */
  untaken(activity, { actData: { p2: wishes, p5 } }, { world }) {
    // Goes on from the wishes already granted, so the stage can rise on the way. With 1 granted
    // and 2 left, the stages are those for 1 and 2.
    return sequence(wishes, p5.granted).flatMap((granted) => {
      const eventId = wishEventId(activity.p1 ?? 1, dragonStage(growthSteps(activity), granted));
      const event = found(TemplateManager.getTriggEventTempById(eventId), "no cards");
      // One card may hold several goods, which flatMap lays out in a single list.
      return world.pick(cardsOf(event)) ?? [];
    });
  },
  // Draws of an unfinished circle go over: with 7 to a circle, 30 draws leave 2. Wishes do not, as
  // `untaken` pays for them.
  carried: (_activity, { actData: { p1 } }) => ({ actData: { p1: p1 % BALLS } }),
};

/** Wishes can be made for as long as the activity lingers. */
const presentRun = (player: Player): ActivityRun =>
  ActivityRun.ofType(player, DRAGON_WISH.types.draw)[0] ?? refuseWithTip("public035");

function countDraws(player: Player, prizes: readonly { tid: number }[]): void {
  const { actData } = runningDraw(player, DRAGON_WISH).state;
  // They have been counted already.
  const before = actData.p1 - prizes.length;
  // Counts the circles completed by these draws alone. Going from 6 to 13 gives 1 - 0 = 1 wish;
  // going from 0 to 30 gives 4.
  actData.p2 += Math.floor(actData.p1 / BALLS) - Math.floor(before / BALLS);
  const news = prizes.map(({ tid }) => ({ name: nameAcrossServers(player), itemId: tid }));
  const all = records.of(player.world);
  // Changes the stored array in place, newest first. Of 30 prizes drawn at once, the last 20
  // remain.
  all.splice(0, all.length, ...[...news.reverse(), ...all].slice(0, RECORDS));
}

function dealCards(player: Player): void {
  const run = presentRun(player);
  if (run.state.actData.p2 < 1) refuseWithTip("dragonwish_none");
  // The wish is not spent yet. Until a card is chosen, asking again opens the same event.
  storeEvent(player, eventOf(run), { state: EVENT_OPEN });
}

function spendWish(player: Player, eventId: number): void {
  // Hears of all finished events, so those of other features must pass without a refusal.
  if (!isWishEvent(eventId)) return;
  const run = presentRun(player);
  const { actData } = run.state;
  // Checked before `granted` grows, because `eventOf` reads it and could already name the next
  // stage's event.
  ensure(actData.p2 > 0 && eventId === eventOf(run), "no such wish");
  actData.p2--;
  actData.p5.granted = (actData.p5.granted ?? 0) + 1;
  player.beforeCommit(sendActivityChanges);
}

function setQuick(player: Player, on: boolean): void {
  // The grade is needed to switch the mode off as well as on.
  ensure(profileOf(player).svip >= quickGrade(), "for a higher VIP grade");
  runningDraw(player, DRAGON_WISH).state.actData.p5.xy = on;
  player.beforeCommit(sendActivityChanges);
}

const common = drawEvent(DRAGON_WISH);

/**
 * `activityKinds` and `listeners` replace those spread from `common`, so both have to include its
 * entries again.
 */
export default defineServerFeature({
  ...common,
  activityKinds: { ...common.activityKinds, [DRAGON_WISH.types.draw]: dragon },
  draws: {
    [DRAGON_WISH.luckType]: {
      switchId: DRAGON_WISH.switchId,
      counts: sequence(QUICK_MOST, 1),
      // `counts` admits any number up to the quick limit; this narrows it to one draw or a full
      // circle outside quick mode.
      check: (player, draws) => ensure(draws === 1 || draws === BALLS || isQuick(player), "not so many at once"),
      cost(_player, draws) {
        const row = found(TemplateManager.getLuckTemplete(DRAGON_WISH.luckType), "no such draw");
        return priceOfDraws(parseCosts(row.cost1), draws);
      },
    },
  },
  requests: [
    on(DragonWishRequest.wish, [], dealCards),
    on(DragonWishRequest.quick, [v.boolean()], setQuick),
    on(DragonWishRequest.records, [], sendRecords),
  ],
  listeners: [
    ...common.listeners,
    when(drawn, (player, type, prizes) => {
      // Stands after the listeners of `common`, since `countDraws` expects `p1` to include these
      // draws.
      if (type === DRAGON_WISH.luckType) countDraws(player, prizes);
    }),
    when(eventFinished, (player, { id }) => spendWish(player, id)),
  ],
  seedVeteran: (player) => giveConfigured(player, "VETERAN_DRAGON_WISH_GOODS"),
});
