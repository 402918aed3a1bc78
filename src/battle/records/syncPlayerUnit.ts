/*
 * Copies the player's identity, portrait and figure into the unit record whenever one of the
 * listed events fires. Each event triggers the whole copy, so a field whose change fires none of
 * them stays stale until the next one that does.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";

const CHANGES = [
  GEvent.INIT_PLAYER_INFO,
  GEvent.NAME_CHANGE,
  GEvent.LEVEL_CHANGE,
  GEvent.TOTAL_FIGHT_CHANGE,
  GEvent.PLAYER_MODEL_CHANGE,
  GEvent.WEAR_APPELL_CHANGE,
  GEvent.UPDATEHEAD_INFO,
  GEvent.UPDATEHEADBOX_INFO,
  GEvent.VIP_INFO_UPDATE,
];

/** Keeps who the player is and how they look up to date on their unit record. */
export function syncPlayerUnit(): void {
  for (const event of CHANGES) DispatcherManager.addListener(event, copyPlayer);
}

/**
 * Writes into the existing record, so whoever holds it sees the new values.
 */
function copyPlayer(): void {
  const { playerVo, playerBattleVo: unit, model, totalCap } = App.player;
  unit.id = playerVo.uid;
  unit.uid = playerVo.uid;
  unit.name = playerVo.name;
  unit.sex = playerVo.sex;
  unit.level = playerVo.grade;
  unit.cap = totalCap;
  unit.head = playerVo.currentHead;
  unit.hfrm = playerVo.currentFrame;
  unit.vip = playerVo.vip;
  unit.svip = playerVo.svip;
  unit.apid = playerVo.apid;
  unit.relife = playerVo.relife;
  // The pushed model wins over the body of the player's own record. `unit.model` is taken from the
  // result, so this has to come first.
  unit.b = model.b ?? playerVo.b;
  unit.model = unit.b ?? "";
  unit.w = model.w;
  unit.m = model.m;
  unit.mask = model.mask;
  unit.wing = model.wing ?? playerVo.wing;
}
