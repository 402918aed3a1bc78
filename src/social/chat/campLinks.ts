import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { CondHelp } from "@/core/conditions/CondHelp";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { serverClock } from "@/core/time/ServerClock";
import { UIConst } from "@/core/ui/UIConst";
import { isMember } from "@/guild/model/isMember";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { MonsterGodState } from "@/pve/campaign/protocol";
import { clearScreens } from "@/widgets/frame/clearScreens";
import type { ChatVO } from "./ChatVO";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The palace's boss has fallen before the player came in. */
    PALACE_BOSS_DEATH: [];
  }
}

declare module "./ChatVO" {
  interface ChatItem {
    /** The map of the camp that the sender calls to. */
    sid?: number;
  }
}

const PALACE_SWITCH = 390;
const ENTERED = 1;
/** The pages that open again after the fight. */
const RETURN_PAGE = { monsterGod: 1, palace: 4 } as const;

/** By camp type, the entries that wait for the server's answer. */
export const enterStatus = new Set<number>();

/** Answers a call to a hunting camp. */
export function gotoMonsterCam({ item, uid }: ChatVO): void {
  if (!item || !App.scene.isCanSwitc()) return;
  const { enterTimeDict } = App.campaign;
  const camps = [...App.campaign.getMonsterTemp(), ...App.campaign.getUnrealMonsterCamps()];
  const camp = camps.find(({ mapid }) => mapid === item.sid);
  if (!camp || !isReached(camp)) return;
  const isForAll = camp.type === CampType.Monster;
  if (!isForAll && !isMember()) return;
  const waits = isForAll ? enterTimeDict.ymjt : enterTimeDict.hyjt;
  const wait = (waits?.[camp.mapid] ?? 0) - serverClock.serverSecond;
  if (wait > 0) showTip("shura12", wait);
  else join(camp, uid);
}

/** Answers a call to the boss of the palace. */
export function gotoPalaceBoss({ item, uid }: ChatVO): void {
  if (SwitchHelps.checkIsClose(PALACE_SWITCH) || !item || !App.scene.isCanSwitc()) return;
  if (!App.campaign.getPalaceIsOpen()) {
    showTip("palaceboss06");
    return;
  }
  const [camp] = App.campaign.getCampsByType(CampType.PalaceBoss);
  if (camp && isReached(camp)) join(camp, uid);
}

/** The server lets the player in to the monster god. */
export function __enterMonsterGodHanlder(): void {
  if (!enterStatus.delete(CampType.MonsterGod)) return;
  const { state, mhp, nhp = mhp } = App.campaign.monsterGodInfo;
  if (state === MonsterGodState.Over || (nhp !== undefined && nhp <= 0)) {
    showTip("southrelic26");
    return;
  }
  const camp = App.campaign.getCampsByType(CampType.MonsterGod)[App.campaign.getMGodCurrRound() ?? 0];
  if (!camp || !isReached(camp)) return;
  App.ui.closeAll();
  App.ui.enterMapOpenUI(camp.mapid, UIConst.MONSTER_CAM, null, false, RETURN_PAGE.monsterGod);
  App.scene.enter(camp.mapid);
}

/** The server's answer to an entry into the palace. */
export function __enterPalaceHandler({ t, s }: { t: number; s: number }): void {
  if (!enterStatus.delete(CampType.PalaceBoss) || t !== CampType.PalaceBoss) return;
  if (s !== ENTERED) {
    DispatcherManager.dispatch(GEvent.PALACE_BOSS_DEATH);
    return;
  }
  const [camp] = App.campaign.getCampsByType(CampType.PalaceBoss);
  if (!camp) return;
  App.ui.closeAll();
  // A guide leads the player itself.
  if (!App.guide.hasGuide) App.ui.enterMapOpenUI(camp.mapid, UIConst.BOSS, null, false, RETURN_PAGE.palace);
  App.scene.enter(camp.mapid);
}

function isReached(camp: CampTemp): boolean {
  const reached = CondHelp.isReachByTemp(camp);
  if (!reached) CondHelp.showCondTip(camp);
  return reached;
}

/** The chat may have been opened from another screen, which is not to come back before the fight. */
function join({ mapid }: CampTemp, uid: number): void {
  clearScreens();
  App.scene.enter(mapid);
  App.team.playId = uid;
}
