/*
 * Supplies the couple model as `App.cp`, registers its message proxy, and lets the rest of the
 * program ask who the player's spouse is. The answer is built from `cpInfo` whenever the slot's
 * callback runs, and is undefined without a marriage. `nameSpouse` reads it back through
 * `spouse()` on CP_CPINFO, so the slot is filled in `register`, apart from the listeners in
 * `start`.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { spouse, spouseSlot } from "@/social/friends/order";
import { CpManager } from "./CpManager";
import { CpMsgProxy } from "./CpMsgProxy";
import { openWhenBack } from "./openWhenBack";

declare module "@/core/App" {
  interface AppMembers {
    cp: CpManager;
  }
}

/** The player's name plate tells of the marriage. */
function nameSpouse(): void {
  const unit = App.player.playerBattleVo;
  const partnerName = spouse()?.name;
  // CP_CPINFO also comes for changes that leave the name alone; those stop here and send no
  // PLAYER_MODEL_CHANGE.
  if (unit.partnerName === partnerName) return;
  unit.partnerName = partnerName;
  DispatcherManager.dispatch(GEvent.PLAYER_MODEL_CHANGE);
}

export default defineFeature({
  models: () => ({ cp: CpManager.instance }),
  proxies: [CpMsgProxy],
  register() {
    spouseSlot.fill(() => {
      const { isMarried, partner: uid, partnerName: name, partnerSex: sex } = App.cp.cpInfo;
      const { partnerHead: head, partnerHfrm: hfrm } = App.cp.cpInfo;
      return isMarried ? { uid, name, sex, head, hfrm } : undefined;
    });
  },
  start() {
    DispatcherManager.addListener(GEvent.CP_CPINFO, nameSpouse);
    for (const event of [QVEvent.SCENE_SWITCH, GEvent.BATTLE_UI_CHANGE])
      DispatcherManager.addListener(event, openWhenBack);
  },
});
