/*
 * Registers the war god's halls with the rest of the game: manager, messages, screens, map, red
 * point, ranks and their page on the road. The `declare module` blocks give the shared registries
 * their types, and the definition below supplies the matching values. Views are imported as types
 * here and loaded by `import()` when asked for. After a fight, the robot's kind leads to
 * `reportsTo`, which sends the outcome; the state that the server pushes then feeds `gathered` and
 * the red points.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GuideId } from "@/core/guide/GuideId";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { DateUtil } from "@/core/utils/DateUtil";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import { roadModes } from "@/fairy/road/roadModes";
import { RobotKind } from "@/pve/campaign/robots";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { MapMirrorObiter } from "@/pve/modes/mirror/MapMirrorObiter";
import { mirrorOutcomes } from "@/pve/modes/mirror/mirrorOutcomes";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { MapOutcome } from "@/world/map/protocol";
import { NoviceNodeZhanshen } from "./guideNodes";
import { HALL_JUMP, HALL_SCENE, HallInfo } from "./protocol";
import { HALL_EVENTS, hallChecks, weekSecond } from "./redPoints";
import { areSeatsShut, HALL_RANKS, LEAST_HALL_SCORE, RANKS_CLOSE, seatIncome } from "./rules";
import type { ZhanShenHallFrame } from "./views/ZhanShenHallFrame";
import type { ZhanshenFightPop } from "./views/ZhanshenFightPop";
import type { ZhanshenRecordPop } from "./views/ZhanshenRecordPop";
import { ZhanshenHallMsgProxy } from "./ZhanshenHallMsgProxy";
import { ZhanshenManager } from "./ZhanshenManager";

type HallChecks = typeof hallChecks;

/**
 * Types alone: the value behind `App.zhanshen` comes from `models` below, under the same key.
 */
declare module "@/core/App" {
  interface AppMembers {
    zhanshen: ZhanshenManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The holders of the seats. */
    FENGSHEN_LIST: [];
    /** The player's record in the hall of the own server, and in that of all servers. */
    ZHANSHEN_INFO: [];
    FENGSHEN_INFO: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends HallChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openZhanshenHall(tab?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ZhanShenHallFrame: ZhanShenHallFrame;
  }
  interface Popups {
    ZhanshenFightPop: ZhanshenFightPop;
    ZhanshenRecordPop: ZhanshenRecordPop;
  }
}

const SWITCH = MODE_SWITCHES[RoadMode.WarGodHall];
/** How many of a seat's goods the road's home page has room for. */
const GOODS_ON_ROAD = 2;

/**
 * Takes the kind of report now and the outcome after the fight, so one function serves both halls.
 * A win in the own hall sends `HallInfo.OwnFought` with `MapOutcome.Win`.
 */
const reportsTo = (kind: number) => (won: boolean) =>
  ZhanshenHallMsgProxy.requestInfo(kind, won ? MapOutcome.Win : MapOutcome.Loss);

/** What the player's seat among all servers yields, and how much of that it holds. */
function gathered(): GoodsInfo[] {
  // Without a seat the tuple is empty, so `step` is undefined and nothing is listed.
  const [, step] = App.zhanshen.getMineGlobalPos();
  if (step === undefined) return [];
  const { item } = App.zhanshen.myFengshenInfo;
  // The kinds of goods come from the income table of the step and the amounts from the record, so
  // a new seat still shows what it will yield, each with 0.
  const goods = App.goods.getGoodsListByPreId(seatIncome(step)).slice(0, GOODS_ON_ROAD);
  return goods.map(({ tid }) => new GoodsInfo(tid, item[tid] ?? 0));
}

/** On Monday the list opens with the single seats. */
const ranksEnd = (): number =>
  App.clock.serverSecond + (areSeatsShut(weekSecond()) ? 0 : DateUtil.getEndWeekSec() - RANKS_CLOSE);

export default defineFeature({
  guides: { [GuideId.WarGod]: NoviceNodeZhanshen },
  models: () => ({ zhanshen: ZhanshenManager.instance }),
  proxies: [ZhanshenHallMsgProxy],
  frames: { [UIConst.ZHANSHENHALL]: () => import("./views/ZhanShenHallFrame") },
  popups: {
    ZhanshenFightPop: () => import("./views/ZhanshenFightPop"),
    ZhanshenRecordPop: () => import("./views/ZhanshenRecordPop"),
  },
  maps: { [HALL_SCENE]: bossScene(MapMirrorObiter, { clientPvP: true, unreported: true, plainVictory: true }) },
  register() {
    // Shared by the function entry, the jump and the road. The helper is looked up when `open` is
    // called, which is why it may be added further down.
    const open = () => SwitchHelps.openZhanshenHall();
    addRedPointChecks(hallChecks);
    addOpenHelpers({ openZhanshenHall: openHelper({ screen: UIConst.ZHANSHENHALL, switches: [SWITCH] }) });
    functionEntries.register(SWITCH, open);
    addJump(HALL_JUMP, open, { openType: SWITCH, page: UIConst.ZHANSHENHALL });
    // The kinds have to be those that `ZhanshenHallMsgProxy` gives the rival's robot; otherwise
    // the outcome of a fight would not be reported for the right hall.
    mirrorOutcomes.register(RobotKind.WarGodHall, { report: reportsTo(HallInfo.OwnFought), showsBars: true });
    mirrorOutcomes.register(RobotKind.SecondHall, { report: reportsTo(HallInfo.CrossFought), showsBars: true });
    // `ranksEnd` gives a server second, not a duration. With 7200 seconds of the week left, the
    // list closes 3600 seconds from now, an hour ahead of the week; while the single seats are
    // shut, it gives the present second.
    addRankMode(RankType.FENGSHEN_RANK, {
      title: "fengshen_2",
      score: "fengshen_1",
      rewards: HALL_RANKS,
      limit: () => Language.getString("fengshen_3", LEAST_HALL_SCORE),
      endSecond: ranksEnd,
      isGlobal: true,
    });
    // The dot covers both halls, while the rewards shown are those of the seat among all servers.
    roadModes.register(RoadMode.WarGodHall, {
      open,
      redDot: { check: hallChecks.checkFengshenRP, events: HALL_EVENTS },
      // Counts to the end of the week itself, an hour later than the end of the rank list. These
      // are seconds left, unlike `endSecond` above.
      clock: () => ({ caption: "arena_ends_in", seconds: DateUtil.getEndWeekSec() }),
      // Asks for the state; the answer sends `FENGSHEN_LIST`, the event listed below for this
      // page.
      request: () => ZhanshenHallMsgProxy.requestInfo(HallInfo.Open),
      rewards: gathered,
      events: [GEvent.FENGSHEN_LIST],
    });
  },
});
