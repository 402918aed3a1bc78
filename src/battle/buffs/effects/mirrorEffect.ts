/*
 * Calls a copy of another hero while a buff is in force, by way of two events: one carries the
 * finished `RoleVO` when the buff starts, the other the caster's id when it ends. The effect keeps
 * no robot itself, so a listener has to find it again by that id.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Slot } from "@/core/features/Slot";
import { GMath } from "@/core/utils/GMath";
import type { MirrorEntry } from "@/world/map/protocol";
import type { BattleAvo } from "../../records/BattleAvo";
import { RoleVO } from "../../records/RoleVO";
import type { BuffEffect } from "../BuffActiveUtils";
import type { BuffInfo } from "../BuffInfo";
import { isThePlayer } from "./isThePlayer";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A buff calls a mirror robot onto the map. */
    HUITU_BUFF_ACTIVE: [robot: RoleVO, buff: BuffInfo];
    HUITU_BUFF_CLEAR: [casterId: number];
  }
}

/** The heroes whom the player can call. */
export const mirrorEntriesSlot = new Slot<() => Readonly<Record<string, MirrorEntry>> | undefined>("mirror robots");

/**
 * The player gets a random entry from the slot; any other unit uses the one it carries. An
 * unfilled slot or an empty list gives undefined, and the buff then does not take effect.
 */
function chooseEntry(caster: BattleAvo): MirrorEntry | undefined {
  if (!isThePlayer(caster)) return caster.soil_body_data;
  const entries = Object.values(mirrorEntriesSlot.get()?.() ?? {});
  return entries[GMath.randomInt(0, entries.length - 1)];
}

/** Calls a copy of another hero to the caster's side. */
export const BuffActive_252: BuffEffect = {
  active(buff) {
    const { caster } = buff;
    const entry = buff.temp && caster && chooseEntry(caster);
    if (!entry) return false;
    // The robot has the copied hero's looks and name, but its owner is the caster.
    const robot = new RoleVO();
    robot.model = robot.b = entry.b;
    robot.ownerName = caster.name;
    robot.name = entry.name;
    robot.cap = entry.cap;
    robot.uid = entry.uid;
    robot.sex = entry.sex;
    DispatcherManager.dispatch(GEvent.HUITU_BUFF_ACTIVE, robot, buff);
    return true;
  },

  invalid({ temp, target, caster }) {
    if (temp && target && caster) DispatcherManager.dispatch(GEvent.HUITU_BUFF_CLEAR, caster.id);
  },
};
