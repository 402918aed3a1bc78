/*
 * Wires the monster camps into the app: their screen, popups, maps, red dots, jump, chat link,
 * main screen button and daily queue row. The ways in that are registered here share one `open`
 * function, which goes through the `openMonster` helper and so through the camp's switch. Red dots
 * and the queue row draw on the checks and events of `redPoints`, which keeps them in step when
 * tickets change.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { addQueueRow, QueueType } from "@/guide/daily/queueRows";
import { bindSlot } from "@/mainui/bindSlot";
import { gotoMonsterCam } from "@/social/chat/campLinks";
import { chatLinks } from "@/social/chat/chatLinks";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { BossJump } from "../bossHall/protocol";
import { CampType } from "../campaign/camps";
import { CampCall } from "../campaign/protocol";
import { bossScene } from "../modes/boss/bossMaps";
import { MonsterCampObiter } from "./MonsterCampObiter";
import { CONTESTED_MONSTER_CAMP, MONSTER_SWITCH, MONSTER_TICKET } from "./protocol";
import { MONSTER_EVENTS, monsterChecks, monsterDot } from "./redPoints";
import type { MonsterCamFrame } from "./views/MonsterCamFrame";
import type { MonsterCamMyTeamView } from "./views/MonsterCamMyTeamView";
import type { MonsterNoTeamView } from "./views/MonsterNoTeamView";

type MonsterChecks = typeof monsterChecks;

/**
 * These declarations merge the camp's names into shared interfaces, so that calls such as
 * `SwitchHelps.openMonster()` and popup names are type-checked. They register nothing; the
 * matching entries below do that and must keep the same names.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends MonsterChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openMonster(page?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    MonsterCamFrame: MonsterCamFrame;
  }
  interface Popups {
    MonsterCamMyTeamView: MonsterCamMyTeamView;
    MonsterNoTeamView: MonsterNoTeamView;
  }
}

/**
 * Ordinary and contested camps share this one definition, so a change here affects both map types.
 */
const campMap = bossScene(MonsterCampObiter, { sharedMoves: true, bossRewards: "button", sides: "guild" });

export default defineFeature({
  frames: { [UIConst.MONSTER_CAM]: () => import("./views/MonsterCamFrame") },
  popups: {
    // The views are imported above as types alone, so their code is loaded through these calls and
    // stays out of the startup code.
    MonsterCamMyTeamView: () => import("./views/MonsterCamMyTeamView"),
    MonsterNoTeamView: () => import("./views/MonsterNoTeamView"),
  },
  maps: {
    [CampType.Monster]: campMap,
    [CONTESTED_MONSTER_CAMP]: campMap,
  },
  register() {
    // Looks up `openMonster` when called, so it may be defined before the helper is added two
    // lines further down.
    const open = () => SwitchHelps.openMonster();
    addRedPointChecks(monsterChecks);
    addOpenHelpers({ openMonster: openHelper({ screen: UIConst.MONSTER_CAM, switches: [MONSTER_SWITCH] }) });
    functionEntries.register(MONSTER_SWITCH, open);
    addJump(BossJump.Monster, open, { openType: MONSTER_SWITCH, page: UIConst.MONSTER_CAM });
    chatLinks.register(CampCall.Monster, gotoMonsterCam);
    // Includes the dot for pet offers, which the queue row's dot leaves out.
    const dot = hubRedDot(UIConst.MONSTER_CAM, monsterDot);
    bindSlot("mcamBtn", { click: open, dot });
    addQueueRow({
      type: QueueType.MonsterCamp,
      switchId: MONSTER_SWITCH,
      // State and dot may differ: the state needs one ticket, the dot enough for a reward and a
      // camp within reach. If a multiplied reward costs 3, then 2 tickets give "public219" but no
      // dot.
      status() {
        const tickets = App.goods.getCountByTId(MONSTER_TICKET);
        const title = Language.getString("public229", Language.getString("campaign93"), tickets);
        return { title, state: tickets > 0 ? "public219" : "public220", dot: monsterChecks.checkMonsterCamPoint() };
      },
      events: MONSTER_EVENTS,
      go: open,
    });
  },
});
