import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { announcePlayerField, Change } from "./fieldEvents";
import { PlayerManager } from "./PlayerManager";
import { PlayerMsgProxy } from "./PlayerMsgProxy";
import type { PlayerVO } from "./PlayerVO";

declare module "@/core/App" {
  interface AppMembers {
    player: PlayerManager;
    playerVo: PlayerVO;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The player record has arrived for the first time. */
    INIT_PLAYER_INFO: [];
    /** The initial data have come, and the first wave of features has them; not repeated after a reconnection. */
    ENTER_WORLD: [];
    /** Every feature has started and has its initial data; not repeated either. */
    SEND_OVER: [];
    /** The initial data have come again after a reconnection, so that whatever has not been answered by now was lost. */
    DATA_RENEWED: [];
    NAME_CHANGE: [];
    LEVEL_CHANGE: [];
    /** The experience has changed. */
    GP_CHANGE: [];
    CHAPTER_CHANGE: [];
    SECTIONS_CHANGE: [changed?: boolean];
    /** Gold or premium currency has changed. */
    POINT_CHANGE: [];
    DIAMOND_CHANGE: [];
    FCUL_CHANGE: [];
    FAIRYISM_CHANGE: [];
    LINGQI_UPDATE: [];
    MINE_STOEN: [];
    ZHI_ZUN_SHOP_ITEM_UPDATE: [];
    OPEN_LINGYU: [];
    RECHARGE_UPDATE: [];
    VIP_INFO_UPDATE: [];
    PLAYER_ATTR_UPDATE: [];
    TOTAL_FIGHT_CHANGE: [power: number, previousPower: number];
    PLAYER_MODEL_CHANGE: [];
    /** The title that the player wears. */
    WEAR_APPELL_CHANGE: [];
    TURNUP_GRADE_UPDATE: [];
    REVOLVELIFE_UPDATE: [];
    UPDATEHEAD_INFO: [];
    UPDATEHEADBOX_INFO: [];
    STAGE_BOX_UPDATE: [];
    DISPLAY_RED_UPDATE: [];
  }
}

export default defineFeature({
  models: () => ({ player: PlayerManager.instance, playerVo: PlayerManager.instance.playerVo }),
  proxies: [PlayerMsgProxy],
  register() {
    announcePlayerField("name", GEvent.NAME_CHANGE, Change.ToSetValue);
    announcePlayerField("sex", GEvent.PLAYER_MODEL_CHANGE);
    announcePlayerField("grade", GEvent.LEVEL_CHANGE);
    announcePlayerField("apid", GEvent.WEAR_APPELL_CHANGE);
    announcePlayerField("gold", GEvent.POINT_CHANGE);
    announcePlayerField("point", GEvent.POINT_CHANGE);
    announcePlayerField("add_point", GEvent.POINT_CHANGE, Change.Positive);
    announcePlayerField("gp", GEvent.GP_CHANGE);
    announcePlayerField("chapter", GEvent.CHAPTER_CHANGE, Change.ToSetValue);
    announcePlayerField("charge", GEvent.RECHARGE_UPDATE);
    announcePlayerField("allcharge", GEvent.RECHARGE_UPDATE);
    announcePlayerField("vip", GEvent.VIP_INFO_UPDATE);
    announcePlayerField("svip", GEvent.VIP_INFO_UPDATE);
    announcePlayerField("fcul", GEvent.FCUL_CHANGE, Change.ToSetValue);
    announcePlayerField("fairyism", GEvent.FAIRYISM_CHANGE);
    announcePlayerField("lingyu", GEvent.OPEN_LINGYU);
    announcePlayerField("diamond", GEvent.DIAMOND_CHANGE);
    announcePlayerField("lingqi", GEvent.LINGQI_UPDATE);
    announcePlayerField("minestoen", GEvent.MINE_STOEN);
    announcePlayerField("supmark", GEvent.ZHI_ZUN_SHOP_ITEM_UPDATE);
  },
});
