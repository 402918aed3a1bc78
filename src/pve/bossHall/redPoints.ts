import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import type { CampTemp } from "../campaign/camps";
import { BOSS_SWITCH } from "./protocol";
import { fieldLimits, standsFrom } from "./rules";

export const FIELD_EVENTS: readonly EventName[] = ["MANY_BOSS_COUNT", "CAMP_INFO_UPDATE", "GOODS_UPDATE"];

export function isTurnOpen(turn: number): boolean {
  const label = ConfigManager.instance.getDataByName(ConfigConst.MULTI_BOSS_LABEL)?.[turn - 1];
  return label !== undefined && CondHelp.isReach(label[0], label[1]);
}

/** The bosses of a turn, with those of a running activity. */
export function bossesOfTurn(turn: number): CampTemp[] {
  return App.campaign.concatFunnyBoss(App.campaign.getAllManyBossTempDict()[turn] ?? [], turn);
}

export function isStanding({ tid }: CampTemp): boolean {
  const state = App.campaign.getCampVoById(tid);
  return (state.h ?? 0) > 0 && standsFrom(state) <= App.clock.serverSecond;
}

const isReached = (camp: CampTemp): boolean => CondHelp.isReachByTemp(camp);
const ownTurn = (): number => App.campaign.getSelectedIndex("MULTI_BOSS_LABEL") + 1;

/** Those of the player's own turn that he may fight. */
export const bossesOfOwnTurn = (): CampTemp[] => bossesOfTurn(ownTurn()).filter(isReached);

/** A boss of the turn stands, and a challenge is left for it. */
const checkManyBossRedpointByTurn = (turn: number): boolean =>
  App.campaign.manyBossCount > 0 && isTurnOpen(turn) && bossesOfTurn(turn).filter(isReached).some(isStanding);

const checkManyBossRedpoint = whileOpen(BOSS_SWITCH, () => checkManyBossRedpointByTurn(ownTurn()));

/** A challenge comes back every hour, so the main screen calls only while more than half of them wait. */
const checkFieldBossCall = (): boolean =>
  2 * App.campaign.manyBossCount > fieldLimits().most && checkManyBossRedpoint();

export const bossChecks = { checkManyBossRedpoint, checkManyBossRedpointByTurn, checkFieldBossCall };
